/*
 * Turns mission signals into level events and takes one performance measurement around a mission.
 * A start signal begins tracking on the first attempt and sends the start event. A stop signal or
 * a failed revival goes through End, which stops tracking, sends the result with the figures and
 * feeds them into the level's average. Signals from the middle of a mission go through Report and
 * carry no figures. Nothing is reported until Initialize has subscribed.
 */
#include "app/analytics/MissionChainProgressAnalyticController.h"

#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/ILevelAnalyticService.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/PlayerSignals.h"
#include "metagame/config/settings/IGoodPerformanceDetectedEventConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"

namespace rooftop {

void MissionChainProgressAnalyticController::Initialize()
{
	_listeners.push_back(_signals.Subscribe<StartMissionAnalyticsSignal>([this] { Start(); }));
	_listeners.push_back(_signals.Subscribe<StopMissionAnalyticsSignal>([this](const StopMissionAnalyticsSignal& signal) {
		const bool isWon = signal.MissionState == MissionState::CompleteWithSuccess;
		// Cleared here but not after a failed revival, so a retry goes on counting: the first
		// Start sees 0 and begins tracking, the next sees 1 and doesn't.
		_attempt = 0;
		End(isWon ? LevelPlayAction::Complete : LevelPlayAction::Fail, signal.Reason);
	}));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>([this] {
		// A revival can also fail outside a mission, and then there is no level to end.
		if (_missions.CurrentMissionLoop())
			End(LevelPlayAction::Fail, "PlayerDead");
	}));
	_listeners.push_back(
		_signals.Subscribe<AnalyticEventSignal>([this](const AnalyticEventSignal& event) { Report(event); }));
}

void MissionChainProgressAnalyticController::Start()
{
	if (_attempt++ == 0)
		_performance.StartTracking(IPerformanceTrackingMonitor::CampaignMissionTracker);
	_levels.SendLevelEvent(LevelPlayAction::Start, "", nullptr);
}

void MissionChainProgressAnalyticController::End(LevelPlayAction action, const std::string& reason)
{
	const PerformanceTrackingData measured =
		_performance.StopTracking(IPerformanceTrackingMonitor::CampaignMissionTracker);
	_levels.SendLevelEvent(action, reason, &measured);

	const int level = _campaign.CurrentLevel();
	// Added before the average is read, so that this run can count in it.
	_stats.AddSlowFrameRatio(level, measured.SlowFrameRatio);
	const std::optional<int> average = _stats.GetAvgSlowFrameRatio(level);
	// The limit is inclusive: with a maximum of 10, an average of 10 passes and 11 doesn't. A
	// level without an average never passes.
	if (level == _goodPerformance.CampaignLevel() && average && *average <= _goodPerformance.SlowFrameRatioMax())
		_analytics.GoodPerformanceDetected();
}

// A part of the mission is lost or begins again, or the game is closed in its middle. Between two missions there is nothing to
// tell.
void MissionChainProgressAnalyticController::Report(const AnalyticEventSignal& event)
{
	const Ref<IMissionLoop> mission = _missions.CurrentMissionLoop();
	if (!mission || mission->State() != MissionState::InProgress)
		return;
	// Restarted before the event goes out, so that whoever reads the timer while sending sees the
	// new beginning.
	if (event.Action == LevelPlayAction::Start)
		mission->RestartTimer();
	_levels.SendLevelEvent(event.Action, event.Reason, nullptr);
}

} // namespace rooftop
