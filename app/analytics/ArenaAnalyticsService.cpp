/*
 * Turns the signals of an arena into analytics events. Initialize subscribes to them, and each
 * listener gathers what its event needs, such as stage, duration and progress, when its signal
 * comes. Performance tracking runs from the start of a mission to its completion or failure, so
 * those listeners depend on each other through one tracker.
 */
#include "app/analytics/ArenaAnalyticsService.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/interactions/IArenaEntrance.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/ArenaMissionSignals.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

void ArenaAnalyticsService::Initialize()
{
	// Asks for the arena at each signal, since it may change after Initialize. The listeners hold
	// copies of this lambda, so they can use it after the method has ended.
	const auto arena = [this] { return _arenas.Get().CurrentArenaId(); };
	_listeners.push_back(_signals.Subscribe<ArenaEnteredSignal>([=, this] { _analytics.ArenaEntered(arena(), StageNumber()); }));
	_listeners.push_back(_signals.Subscribe<ArenaMissionStartedSignal>([=, this] {
		_performance.StartTracking(IPerformanceTrackingMonitor::ArenaMissionTracker);
		_analytics.StageStarted(arena(), StageNumber());
	}));
	// The number of completed missions comes from the signal, not from StageNumber(), which adds 1
	// to the count of the arena set.
	_listeners.push_back(
		_signals.Subscribe<ArenaMissionCompletedSignal>([=, this](const ArenaMissionCompletedSignal& mission) {
			const PerformanceTrackingData performance = StopTracking();
			_analytics.StageCompleted(arena(), mission.CompletedMissionsCount, Duration(), &performance);
		}));
	_listeners.push_back(_signals.Subscribe<ArenaMissionFailSignal>([=, this](const ArenaMissionFailSignal& mission) {
		// The event gets a pointer to this local, which is good only during the call.
		const PerformanceTrackingData performance = StopTracking();
		_analytics.StageFailed(arena(), StageNumber(), Duration(), Format("{0}", mission.Reason), SubStage(), &performance);
	}));
	_listeners.push_back(_signals.Subscribe<ArenaExitedSignal>([this](const ArenaExitedSignal& exit) {
		_analytics.ArenaExited(exit.CurrentArenaId, exit.CurrentArenaLevel, SubStage(), Format("{0}", exit.Reason));
	}));
	_listeners.push_back(
		_signals.Subscribe<InteractionWithObjectFailedSignal>([this](const InteractionWithObjectFailedSignal& attempt) {
			// The signal may tell of other objects too. For those the cast gives null, and nothing
			// is reported.
			if (const auto* entrance = dynamic_cast<const IArenaEntrance*>(attempt.InteractableObject.Get()))
				_analytics.ArenaTriedToEnter(entrance->Arena());
		}));
}

// With 3 missions completed, the stage is 4.
int ArenaAnalyticsService::StageNumber() const { return SaturatedAdd(_arenas.Get().CompletedMissionsCount(), 1); }

int ArenaAnalyticsService::Duration() const
{
	// The mission's start time must come from the same unscaled clock. A difference of 12.7
	// seconds is cut to 12 and gives 12000.
	const double seconds = FrameLoop::Current().Time().UnscaledTime() - _missions.CurrentMissionStartTime();
	return SaturatedMultiply(SaturatedCast<int>(seconds), 1000);
}

float ArenaAnalyticsService::SubStage() const
{
	// The popup is used without a test, so it must be available both when a mission fails and when
	// the arena is left.
	return _windows.GetPopup<ArenaProgressViewModel>(true)->Progress.Value();
}

PerformanceTrackingData ArenaAnalyticsService::StopTracking()
{
	return _performance.StopTracking(IPerformanceTrackingMonitor::ArenaMissionTracker);
}

} // namespace rooftop
