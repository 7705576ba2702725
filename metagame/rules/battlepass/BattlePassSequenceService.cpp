/*
 * Lists the rewards of a track and hands them out. The listing and the collecting both ask
 * NeedUseAlternateReward with the sequence's own log, so what is shown and what is given are
 * chosen by the same rule. Collecting runs in a fixed order: choose the variant, record it in the
 * sequence, apply the content, report to analytics. The promo popup stands apart and works on a
 * flag in the saved state.
 */
#include "metagame/rules/battlepass/BattlePassSequenceService.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/rewards/NeedUseAlternateReward.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

static BattlePassRewardInfo InfoOf(const BattlePassConfig& reward, const BattlePassSequence& sequence,
	const IContentService& contents)
{
	bool useAlternate = NeedUseAlternateReward(reward, reward.Level, sequence.CollectedRewardsLog(), contents);
	return BattlePassRewardInfo::FromContentInfo(reward, useAlternate, sequence.IsRewardCollected(reward.Level));
}

std::vector<BattlePassRewardInfo> BattlePassSequenceService::GetRewards(
	BattlePassSequenceId battlePassSequenceId) const
{
	BattlePassSequence sequence = _pass.Get().GetSequence(battlePassSequenceId);
	std::vector<BattlePassRewardInfo> rewards;
	for (const BattlePassConfig& reward : Records(sequence.AllRewards()))
		rewards.push_back(InfoOf(reward, sequence, _contents));
	return rewards;
}

BattlePassRewardInfo BattlePassSequenceService::GetReward(BattlePassSequenceId battlePassSequenceId,
	int rewardLevel) const
{
	BattlePassSequence sequence = _pass.Get().GetSequence(battlePassSequenceId);
	// A level without a reward leaves a null here, which Found turns into an
	// InvalidOperationException; for level 12 the text names BattlePassConfig and 12.
	auto* reward = FindFirst(sequence.AllRewards(), &BattlePassConfig::Level, rewardLevel);
	return InfoOf(Found<InvalidOperationException>(reward, "Can't find {0} with level {1}", "BattlePassConfig",
		rewardLevel), sequence, _contents);
}

std::shared_ptr<const IContent> BattlePassSequenceService::CollectReward(BattlePassSequenceId battlePassSequenceId,
	int level)
{
	BattlePassSequence sequence = _pass.Get().GetSequence(battlePassSequenceId);
	const BattlePassConfig& reward = sequence.GetReward(level);
	// Chosen before the level is recorded, because the choice reads the log of collected rewards.
	bool useAlternate = NeedUseAlternateReward(reward, level, sequence.CollectedRewardsLog(), _contents);
	// Comes before the giving, so if this throws, no content has been applied.
	sequence.CollectReward(useAlternate, level);

	auto given = _contents.TryApplyContent(reward.Content(useAlternate)->Content.Share());
	// Sent even when nothing was given; the pointer is then null.
	_cashFlow.EarnedFromBattlePass(given.get(), level);
	return given;
}

bool BattlePassSequenceService::TryShowPromoPopup()
{
	BattlePassState& pass = *_storage.Get().BattlePassState;
	// With premium active the answer is false and the flag stays as it was.
	if (pass.IsPremiumActivated || pass.HasPromoBeenShown)
		return false;
	pass.HasPromoBeenShown = true;
	_storage.Save();
	return true;
}

} // namespace rooftop
