#pragma once

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

// Tells testers which option to set before they press a button.
inline void NeedChoice(bool isChosen, std::string_view option)
{
	if (!isChosen)
		throw InvalidOperationException(Format("Choose one first: \"{0}\".", option));
}

} // namespace rooftop
