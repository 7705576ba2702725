#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "metagame/info/BattlePassRewardInfo.h"

#include <vector>

namespace rooftop {

struct IContent;

// The rewards of the battle pass's tracks.
class IBattlePassSequenceService
{
public:
	virtual ~IBattlePassSequenceService() = default;

	virtual std::vector<BattlePassRewardInfo> GetRewards(BattlePassSequenceId battlePassSequenceId) const = 0;
	virtual BattlePassRewardInfo GetReward(BattlePassSequenceId battlePassSequenceId, int rewardLevel) const = 0;

	// What was given; null if nothing.
	virtual std::shared_ptr<const IContent> CollectReward(BattlePassSequenceId battlePassSequenceId,
		int level) = 0;

	// True once in a game: the premium track may be advertised now.
	virtual bool TryShowPromoPopup() = 0;
};

} // namespace rooftop
