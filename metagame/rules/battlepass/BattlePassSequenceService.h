/*
 * Declares the service behind the battle pass reward screens, which joins the pass, the content
 * service, analytics and the saved game. It keeps no state of its own between calls.
 */
#pragma once

#include "metagame/rules/battlepass/IBattlePassSequenceService.h"

namespace rooftop {

class IBattlePassProvider;
class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;

class BattlePassSequenceService final : public IBattlePassSequenceService
{
public:
	BattlePassSequenceService(IGameStateStorage& storage, IContentService& contents, const IBattlePassProvider& pass,
		ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _contents(contents), _pass(pass), _cashFlow(cashFlow) {}

	std::vector<BattlePassRewardInfo> GetRewards(BattlePassSequenceId battlePassSequenceId) const override;
	BattlePassRewardInfo GetReward(BattlePassSequenceId battlePassSequenceId, int rewardLevel) const override;
	std::shared_ptr<const IContent> CollectReward(BattlePassSequenceId battlePassSequenceId, int level) override;
	bool TryShowPromoPopup() override;

private:
	// The four collaborators are held by reference and not owned, so they must outlive the
	// service. The storage serves the promo flag alone.
	IGameStateStorage& _storage;
	IContentService& _contents;
	const IBattlePassProvider& _pass;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
