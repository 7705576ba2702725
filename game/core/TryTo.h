#pragma once

#include "base/Log.h"

namespace rooftop {

// Does something whose failure must not stop the rest: an error is logged, with what it was about. Returns if it went well.
//
//     TryTo("clear a wave", [&] { wave.Clear(); });
template<class Step>
bool TryTo(std::string_view what, const Step& step, Log::Place where = Log::Place::current())
{
	try
	{
		step();
		return true;
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), what, where);
		return false;
	}
}

} // namespace rooftop
