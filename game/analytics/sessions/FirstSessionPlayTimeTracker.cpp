/*
 * Waits out a configured play time during the first run, then stores it and tells listeners. A new
 * interval can be set at run time, which restarts the wait.
 */
#include "game/analytics/sessions/FirstSessionPlayTimeTracker.h"

#include "engine/flow/Waits.h"
#include "engine/preferences/Preferences.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/settings/AnalyticsConfig.h"

namespace rooftop {

namespace {

constexpr std::string_view PrefsKey = "FirstSessionPlaytimeInSeconds";

} // namespace

Duration FirstSessionPlayTimeTracker::Get() const
{
	return Duration::FromSeconds(Preferences::Current().Encrypted.GetInt(PrefsKey));
}

void FirstSessionPlayTimeTracker::Initialize()
{
	const AnalyticsConfig usual;
	const AnalyticsConfig* config = _configs.Get().Analytics.Get();
	_desiredInterval = (config ? *config : usual).DesiredFirstSessionPlayTimeInSeconds;
	if (Preferences::Current().IsFirstRun())
		_flows.Start(Wait());
}

void FirstSessionPlayTimeTracker::SetFirstSessionPlayTime(int seconds)
{
	// Ends the running wait first, or both would store and announce an interval. The new wait
	// starts even when this is not the first run.
	_flows.Stop();
	_desiredInterval = seconds;
	_flows.Start(Wait());
}

Flow<> FirstSessionPlayTimeTracker::Wait()
{
	co_await RealSeconds(_desiredInterval);
	// Stored before telling, so that listeners calling Get already find the new value.
	Preferences::Current().Encrypted.SetInt(PrefsKey, _desiredInterval);
	DesiredIntervalTracked.Tell();
}

} // namespace rooftop
