/*
 * Times the swing tutorial by the states that WebSwingTutorialSignal brings. Follow keeps the
 * moment of a starting state in a member and reports the milliseconds since then at the matching
 * end.
 */
#include "app/analytics/TutorialMissionAnalyticListener.h"

#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/WebSwingTutorialSignal.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

namespace rooftop {

// Seconds become milliseconds: a start at 12.0 and a clock at 12.5 give 500.
static double MillisecondsSince(double start) { return (FrameLoop::Current().Time().RealTime() - start) * 1000; }

void TutorialMissionAnalyticListener::Initialize()
{
	_tutorial = _signals.Subscribe<WebSwingTutorialSignal>(
		[this](const WebSwingTutorialSignal& signal) { Follow(signal.State); });
}

void TutorialMissionAnalyticListener::Follow(TutorialState state)
{
	const double now = FrameLoop::Current().Time().RealTime();
	switch (state)
	{
		case TutorialState::Start:
			// Kept now, so the completion reports the level where the tutorial began, whatever the
			// campaign's current level is by then.
			_level = _campaign.CurrentLevel();
			_started = now;
			break;
		case TutorialState::Complete:
			_analytics.SendProductEvent("WebSwingBlockingTutorialCompleted",
				{{"Number", _level}, {"Duration", static_cast<float>(MillisecondsSince(_started))}});
			break;
		case TutorialState::ShowHold:
			_holdShown = now;
			// No time has passed yet, so the duration is 0; CompleteHold sends the real one, cut
			// to whole milliseconds.
			_analytics.BlockingTutorial(true, 0);
			break;
		case TutorialState::CompleteHold:
			_analytics.BlockingTutorial(false, static_cast<int>(MillisecondsSince(_holdShown)));
			break;
		case TutorialState::ShowRelease:
		case TutorialState::CompleteRelease:
			break;
	}
}

} // namespace rooftop
