#include "game/core/UntilItEnds.h"

#include "base/Log.h"

namespace rooftop {

Flow<> UntilItEnds(Flow<> steps, std::string_view name, std::function<void(bool isDone)> tellEnd)
{
	bool isDone = false;
	try
	{
		co_await std::move(steps);
		isDone = true;
	}
	catch (const CancelledException&) // who waits with a token knows why
	{
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), name);
	}
	tellEnd(isDone);
}

} // namespace rooftop
