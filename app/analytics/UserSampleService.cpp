/*
 * Gives the player a sample number that is drawn once and kept in the plain preferences. Get asks
 * the cached value, then the preferences, and draws only when both have none.
 */
#include "app/analytics/UserSampleService.h"

#include "base/random/Random.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

namespace {

constexpr std::string_view SampleKey = "Sample";
constexpr int NotDrawn = -1;

} // namespace

UserSampleId UserSampleService::Get() const
{
	if (_userSampleId)
		return *_userSampleId;
	PreferenceEntries& entries = Preferences::Current().Plain;
	int sample = entries.GetInt(SampleKey, NotDrawn);
	if (sample == NotDrawn)
	{
		// The + 1 makes the numbers begin at 1 instead of 0.
		sample = Random::OfEngine().Next(0, SampleCount) + 1; // replays of the game don't notice
		entries.SetInt(SampleKey, sample);
	}
	_userSampleId = UserSampleId(sample);
	return *_userSampleId;
}

void UserSampleService::Set(UserSampleId id)
{
	// Changes the cache too, since Get looks there first.
	Preferences::Current().Plain.SetInt(SampleKey, id);
	_userSampleId = id;
}

} // namespace rooftop
