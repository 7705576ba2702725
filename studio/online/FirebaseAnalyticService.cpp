/*
 * Forwards events to the app services once start-up has succeeded; earlier ones are dropped
 * without a log entry, and exceptions end in the log.
 */
#include "studio/online/FirebaseAnalyticService.h"

#include "studio/DevLogs.h"

namespace rooftop {

void FirebaseAnalyticService::SendEvent(std::string_view eventId, const std::vector<EventParameter>& parameters)
{
	if (!IsInitialized())
		return;
	try
	{
		_appServices.SendEvent(eventId, parameters);
	}
	catch (const std::exception& error)
	{
		DevLogs::LogError("Firebase send event error");
		DevLogs::LogException(error);
	}
}

} // namespace rooftop
