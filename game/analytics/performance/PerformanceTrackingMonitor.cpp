/*
 * Feeds each frame to a fixed set of named trackers, so that several periods can be measured at
 * once. Tick works out the frame rate and the situation once and offers them to all trackers;
 * those not started ignore them.
 */
#include "game/analytics/performance/PerformanceTrackingMonitor.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

std::size_t PerformanceTrackingMonitor::IndexOf(std::string_view key)
{
	const auto name = std::ranges::find(Names, key);
	if (name == Names.end())
		throw KeyNotFoundException(Format("There is no performance tracker \"{0}\".", key));
	return static_cast<std::size_t>(name - Names.begin());
}

void PerformanceTrackingMonitor::StartTracking(const std::string& key, int targetFPSUpperThreshold,
	int targetFPSLowerThreshold)
{
	_trackers[IndexOf(key)].Start(targetFPSUpperThreshold, targetFPSLowerThreshold);
}

PerformanceTrackingData PerformanceTrackingMonitor::GetTracking(const std::string& key) const
{
	return _trackers[IndexOf(key)].GetPerformanceTrackingData();
}

PerformanceTrackingData PerformanceTrackingMonitor::StopTracking(const std::string& key)
{
	return _trackers[IndexOf(key)].Stop();
}

void PerformanceTrackingMonitor::Tick()
{
	// The fraction is cut off, so 59.9 becomes 59 and counts as slow against a threshold of 60.
	const int fps = static_cast<int>(FrameLoop::Current().Time().FrameRate());
	const PlaySituation situation = CurrentSituation();
	for (PerformanceTracker& tracker : _trackers)
		tracker.TrackFrame(fps, situation);
}

PlaySituation PerformanceTrackingMonitor::CurrentSituation() const
{
	// A cinematic takes precedence over a battle. Without a player the frame counts as free play,
	// and the battle state is not asked.
	const IUnit* player = _players.Player();
	if (player && player->State().IsCinematicPlaying())
		return PlaySituation::Cinematic;
	return player && _players.IsInBattle().Value() ? PlaySituation::InBattle : PlaySituation::FreePlay;
}

} // namespace rooftop
