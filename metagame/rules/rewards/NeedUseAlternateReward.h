#pragma once

#include "base/records/List.h"

namespace rooftop {

class IContentService;
struct CollectRewardLogEntry;
struct RewardWithAlternate;

// Whether a level gives the alternate of its reward: to players who own the main one. What was collected stays as it
// was, whatever they own since.
bool NeedUseAlternateReward(const RewardWithAlternate& reward, int level,
	const List<CollectRewardLogEntry>& collected, const IContentService& contents);

} // namespace rooftop
