/*
 * Checks the dependencies of the app services and, if they are available, reports when the game
 * was first launched. The date is saved on first use, so later runs report the same one.
 */
#include "studio/online/FirebaseAppService.h"

#include "engine/preferences/Preferences.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

constexpr std::string_view FirstLaunchDateKey = "Firebase_AppFirstLaunchDate";

// The date of the first launch that reached the app services.
DateTime FirstLaunchDate()
{
	PreferenceEntries& saved = Preferences::Current().Encrypted;
	DateTime date = saved.GetDateTime(FirstLaunchDateKey);
	// A default date means that nothing was saved yet.
	if (date == DateTime())
	{
		date = DateTime::UtcNow();
		saved.SetDateTime(FirstLaunchDateKey, date);
	}
	return date;
}

} // namespace

Flow<> FirebaseAppService::Initialize()
{
	DevLogs::Log("Firebase App initialization in progress");
	try
	{
		// If this throws, the status stays as it was and IsInitialized() remains false.
		_dependencyStatus = co_await _appServices.CheckDependencies();
		if (IsInitialized())
			TellFirstLaunch();
		else
			DevLogs::LogError(Format("Could not resolve all Firebase dependencies: {0}", _dependencyStatus));
	}
	catch (const std::exception& error)
	{
		constexpr std::string_view message =
			"An error has occurred while initialize Firebase App service. Error message: {0}";
		DevLogs::LogError(Format(message, error.what()));
	}
}

void FirebaseAppService::TellFirstLaunch()
{
	const DateTime epoch(1970, 1, 1);
	// Whole seconds since 1970, the rest cut off: one day after the epoch gives "86400".
	const std::string seconds = std::to_string((FirstLaunchDate() - epoch).Ticks() / Duration::TicksASecond);
	_appServices.SetUserProperty("custom_first_open_time", seconds);
	_appServices.SetUserProperty("custom_first_open_time_2", seconds);
}

} // namespace rooftop
