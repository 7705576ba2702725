#pragma once

namespace rooftop {

enum class HeroSquadMemberSelectType;

// Counts how players switch heroes.
class IHeroSwitchAnalyticsService
{
public:
	virtual ~IHeroSwitchAnalyticsService() = default;

	virtual void RegisterHeroSwitch(HeroSquadMemberSelectType type) = 0;
};

} // namespace rooftop
