/*
 * Declares the service that shows a calendar and gives out its rewards. It keeps no progress
 * itself: that lives in the saved state reached through the sequences.
 */
#pragma once

#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class IContentService;
class IDailyRewardSequenceProvider;
class IGameStateStorage;

class DailyRewardSequenceService final : public IDailyRewardSequenceService
{
public:
	DailyRewardSequenceService(IGameStateStorage& storage, IContentService& contents,
		const IDailyRewardSequenceProvider& sequences, ISignalObserver& signals, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _contents(contents), _sequences(sequences), _signals(signals), _cashFlow(cashFlow) {}

	std::vector<DailyRewardInfo> GetDailyRewards(DailyRewardSequenceId dailyRewardSequenceId) const override;
	std::shared_ptr<const IContent> CollectCurrentDailyReward(DailyRewardSequenceId dailyRewardSequenceId) override;
	bool TryFirstEnter(DailyRewardSequenceId dailyRewardSequenceId) override;

private:
	// Used to save the first-enter flag. The collaborators are references that must outlive the
	// service, and the sequences come from _sequences anew on each call.
	IGameStateStorage& _storage;
	IContentService& _contents;
	const IDailyRewardSequenceProvider& _sequences;
	ISignalObserver& _signals;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
