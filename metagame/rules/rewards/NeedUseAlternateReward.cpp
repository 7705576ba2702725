/*
 * Decides between the main reward of a level and its alternate. The log of collected rewards comes
 * first; ownership matters just for a level that isn't in it.
 */
#include "metagame/rules/rewards/NeedUseAlternateReward.h"

#include "metagame/contents/ContentItem.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/info/RewardWithAlternate.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/CollectRewardLogEntry.h"

#include <algorithm>

namespace rooftop {

bool NeedUseAlternateReward(const RewardWithAlternate& reward, int level,
	const List<CollectRewardLogEntry>& collected, const IContentService& contents)
{
	// Finds the first entry for this level.
	auto entry = std::ranges::find(collected, level, &CollectRewardLogEntry::RewardLevel);
	if (entry != collected.end())
		return entry->IsAlternateReward;
	// A main reward that isn't unique can't be owned, so it never gives way to the alternate.
	auto* unique = dynamic_cast<const IUniqueContent*>(reward.MainRewardContent->Content.Get());
	return unique && contents.HasUniqueContent(*unique);
}

} // namespace rooftop
