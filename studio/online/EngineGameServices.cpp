/*
 * Awaits the start of the online services; a std::exception is logged and goes no further, so the
 * caller carries on.
 */
#include "studio/online/EngineGameServices.h"

#include "engine/phone/IOnlineServices.h"
#include "studio/DevLogs.h"

namespace rooftop {

Flow<> EngineGameServices::Initialize()
{
	try
	{
		co_await IOnlineServices::Current().Initialize();
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
}

} // namespace rooftop
