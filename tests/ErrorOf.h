#pragma once

#include "base/Errors.h"

#include <functional>
#include <string>

namespace rooftop {

// The message that an action fails with; none if it doesn't.
inline std::string ErrorOf(const std::function<void()>& act)
{
	try
	{
		act();
	}
	catch (const Exception& error)
	{
		return error.what();
	}
	return "";
}

} // namespace rooftop
