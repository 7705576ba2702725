/*
 * Plays the service behind the remote values. Fetch brings what is offered into memory, Activate
 * writes that and the time of its fetch to the preferences, and ActiveValues reads it back from
 * there. Activate writes whatever was fetched last, so a fetch must have ended before it.
 */
#include "engine/phone/RemoteValuesStandIn.h"

#include "base/records/Json.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

namespace {

constexpr std::string_view ValuesKey = "RemoteValues";
constexpr std::string_view TimeKey = "RemoteValuesTime";

DateTime TimeOfActiveValues()
{
	return Preferences::Current().Plain.GetDateTime(TimeKey);
}

} // namespace

Task<> RemoteValuesStandIn::Fetch(Duration cacheExpiration)
{
	Note("Fetch {0}", cacheExpiration.TotalSeconds());
	return AnswerLater([this, cacheExpiration] {
		// The age counts from the fetch that was activated: with an expiration of 60 minutes,
		// values fetched 20 minutes ago are served again, even if Fails is set.
		if (DateTime::UtcNow() - TimeOfActiveValues() < cacheExpiration)
		{
			_lastFetch = {.Status = FetchStatus::Success, .FetchTime = TimeOfActiveValues()};
			_fetched = ActiveValues();
			return;
		}
		// Throwing here leaves the last fetch and its values as they were.
		ThrowIfFails();
		_lastFetch = NextFetch;
		_lastFetch.FetchTime = DateTime::UtcNow();
		if (_lastFetch.Status == FetchStatus::Success)
			_fetched = Offered;
	});
}

Task<> RemoteValuesStandIn::Activate()
{
	Note("Activate");
	return AnswerLater([this] {
		PreferenceEntries& kept = Preferences::Current().Plain;
		kept.SetText(ValuesKey, WriteDocument(_fetched));
		kept.SetDateTime(TimeKey, _lastFetch.FetchTime);
	});
}

IRemoteValues::Values RemoteValuesStandIn::ActiveValues() const { return ReadNotes<Values>(ValuesKey); }

void RemoteValuesStandIn::ForgetLastFetch()
{
	Preferences::Current().Plain.Delete(TimeKey);
}

} // namespace rooftop
