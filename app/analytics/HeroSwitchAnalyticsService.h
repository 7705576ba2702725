#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/analytics/IHeroSwitchAnalyticsService.h"

namespace rooftop {

class SignalBus;

// How often the player switched heroes in a mission. The log tells it in the end.
class HeroSwitchAnalyticsService final : public IHeroSwitchAnalyticsService, public IInitialize
{
public:
	explicit HeroSwitchAnalyticsService(SignalBus& signals) : _signals(signals) {}

	void Initialize() override;
	void RegisterHeroSwitch(HeroSquadMemberSelectType type) override;

private:
	SignalBus& _signals;
	Subscription _missions;
	int _taps = 0;
	int _scrolls = 0;
};

} // namespace rooftop
