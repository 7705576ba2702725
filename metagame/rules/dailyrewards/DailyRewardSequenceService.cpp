/*
 * Lists a calendar's days and collects the current one. Each method gets its sequence from the
 * provider, which works on the saved state. Collecting chooses the variant, records the claim,
 * applies the content, reports it and then fires the signal.
 */
#include "metagame/rules/dailyrewards/DailyRewardSequenceService.h"

#include "base/events/SignalBus.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/rewards/NeedUseAlternateReward.h"

namespace rooftop {

std::vector<DailyRewardInfo> DailyRewardSequenceService::GetDailyRewards(
	DailyRewardSequenceId dailyRewardSequenceId) const
{
	DailyRewardSequence sequence = _sequences.Get(dailyRewardSequenceId);
	std::vector<DailyRewardInfo> days;
	for (const DailyRewardConfig& day : Records(sequence.DailyRewardSet()))
		days.push_back(DailyRewardInfo::FromContentInfo(day,
			NeedUseAlternateReward(day, day.Day, sequence.CollectedRewardsLog(), _contents)));
	return days;
}

std::shared_ptr<const IContent> DailyRewardSequenceService::CollectCurrentDailyReward(
	DailyRewardSequenceId dailyRewardSequenceId)
{
	DailyRewardSequence sequence = _sequences.Get(dailyRewardSequenceId);
	// Fetched before the claim and kept, since the same question afterwards would answer the
	// following day.
	const IDailyRewardContentInfo* day = sequence.CurrentDailyRewardContent();
	// The day is null once the calendar is finished. The test keeps it from being read here, and
	// the claim then throws before the lines below could use it.
	bool useAlternate =
		day && NeedUseAlternateReward(*day, day->Day, sequence.CollectedRewardsLog(), _contents);
	sequence.ClaimDailyReward(useAlternate); // throws if there is no day left

	auto given = _contents.TryApplyContent(day->Content(useAlternate)->Content.Share());
	// Analytics and the signal follow even if nothing was given; the content pointer is then null.
	_cashFlow.EarnedFromDailyRewards(given.get(), day->Day);
	_signals.Fire(DailyRewardCollectedSignal());
	return given;
}

bool DailyRewardSequenceService::TryFirstEnter(DailyRewardSequenceId dailyRewardSequenceId)
{
	bool isFirst = _sequences.Get(dailyRewardSequenceId).TryFirstEnter();
	// The flag changes on the first call alone, so later calls have nothing to save.
	if (isFirst)
		_storage.Save();
	return isFirst;
}

} // namespace rooftop
