/*
 * Counts the switches of heroes by tap and by scroll. The start of a battle clears both counters,
 * and any other change of state logs them unless both are 0.
 */
#include "app/analytics/HeroSwitchAnalyticsService.h"

#include "base/events/SignalBus.h"
#include "game/signals/CampaignSignals.h"
#include "studio/DevLogs.h"
#include "ui/battle/squad/HeroSquadViewModel.h"

namespace rooftop {

void HeroSwitchAnalyticsService::Initialize()
{
	_missions = _signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		if (signal.State == BattleLoopState::Started)
			_taps = _scrolls = 0;
		else if (_taps + _scrolls > 0)
			DevLogs::Log(Format("The player switched heroes {0} times by tap and {1} times by scroll", _taps, _scrolls));
	});
}

void HeroSwitchAnalyticsService::RegisterHeroSwitch(HeroSquadMemberSelectType type)
{
	// Whatever isn't a tap counts as a scroll.
	++(type == HeroSquadMemberSelectType::Tap ? _taps : _scrolls);
}

} // namespace rooftop
