#pragma once

#include "base/ids/CharacterId.h"

namespace rooftop {

struct ContentItem;

// The hero whom a reward brings; missing for any other reward.
CharacterId HeroInReward(const ContentItem& reward);

// The first of a track's rewards that brings him; null if none does.
template<class Rewards>
const auto* FindRewardWith(const CharacterId& hero, const Rewards& rewards)
{
	for (const auto& reward : rewards)
		if (HeroInReward(*reward.RewardContent) == hero)
			return &reward;
	return static_cast<decltype(&*rewards.begin())>(nullptr);
}

} // namespace rooftop
