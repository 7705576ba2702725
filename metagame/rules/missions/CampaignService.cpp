/*
 * Ends a campaign level and gives what it earned. Both outcomes take the same path through
 * `EndLevel`; the flag decides which reward is asked for and whether earnings are reported.
 */
#include "metagame/rules/missions/CampaignService.h"

#include "base/maths/Saturate.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/missions/ICampaignStatsProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

void CampaignService::CompleteLevel() { EndLevel(true); }
void CampaignService::FailLevel() { EndLevel(false); }

void CampaignService::EndLevel(bool isMissionSuccess)
{
	CampaignProgress progress = _progress.Get();
	Contents reward = _mission.GetReward(isMissionSuccess);
	if (isMissionSuccess)
		_cashFlow.EarnedFromLevelComplete(reward, _mission.ChainId().View());
	progress.CompleteLevel(reward, _mission.IsBoss());
	// Has to follow `CompleteLevel`, which stores the reward that is read back here with its sums
	// made.
	_contents.ApplyContent(ContentsOf(progress.LastRegularReward()));
	_stats.IncrementLevelInSession();
	if (_mission.HasCompleteScreen())
		_unlockParts.ApplyUnlockParts();
}

Cash CampaignService::MultiplyLastRegularCashReward(int multiplier)
{
	Cash last = _progress.Get().GetLastRegularResourceReward<Cash>();
	// The reward has been given once, so only the rest is added: 100 cash with a multiplier of 3
	// gives 200 more. Without cash in the last reward, it's 0.
	Cash cash(SaturatedMultiply(last.Amount.Value(), multiplier - 1));
	_contents.ApplyContent({std::make_shared<ResourceContent>(Make<Cash>(cash))});
	return cash;
}

} // namespace rooftop
