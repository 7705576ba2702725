/*
 * Wires the community link offer to the game state, the campaign level, the logins and the reward
 * services. All of them are held by reference and must outlive the service.
 */
#pragma once

#include "metagame/rules/promotions/ICommunityLinkService.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICashFlowAnalyticSender;
class ICommunityLinkConfiguration;
class IContentService;
class IGameStateStorage;
class ILoginService;

class CommunityLinkService final : public ICommunityLinkService
{
public:
	CommunityLinkService(IGameStateStorage& storage, const ICampaignLevelProvider& campaign,
		const ICommunityLinkConfiguration& configuration, IContentService& contents, ICashFlowAnalyticSender& cashFlow,
		const ILoginService& logins)
		: _storage(storage), _campaign(campaign), _configuration(configuration), _contents(contents),
		_cashFlow(cashFlow), _logins(logins) {}

	Cash CashReward() const override;
	bool IsAllLinkVisited() const override;
	bool CanShowOffer(OfferShowReason reason) const override;
	void ShowOffer() override;
	void ClickLink(CommunityType type) override;
	bool IsLinkVisited(CommunityType type) const override;
	void ApplyReward() override;

private:
	// Answers a reference into the stored state, so that ClickLink can write through it and
	// IsLinkVisited can read it. Being const covers only the service's own members, not the state
	// behind the storage.
	bool& IsVisited(CommunityType type) const;

	IGameStateStorage& _storage;
	const ICampaignLevelProvider& _campaign;
	const ICommunityLinkConfiguration& _configuration;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
	const ILoginService& _logins;
};

} // namespace rooftop
