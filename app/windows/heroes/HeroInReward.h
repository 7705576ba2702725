#pragma once

#include "base/ids/CharacterId.h"

#include <vector>

namespace rooftop {

struct ContentItem;

// The hero whom a reward brings; missing for any other reward.
CharacterId HeroInReward(const ContentItem& reward);

// The first of a track's rewards that brings him; null if none does.
template<class Reward>
const Reward* FindRewardWith(const CharacterId& hero, const std::vector<Reward>& rewards)
{
	for (const Reward& reward : rewards)
		if (HeroInReward(*reward.RewardContent) == hero)
			return &reward;
	return nullptr;
}

} // namespace rooftop
