/*
 * Brings together the subscription, its rewards and its popup for the rest of the game. The
 * collaborators are held by reference and must outlive the service.
 */
#pragma once

#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "metagame/rules/promotions/OfferAfterAds.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICashFlowAnalyticSender;
class IContentService;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IPremiumSubscriptionConfiguration;
class IPremiumSubscriptionProvider;

class PremiumSubscriptionService final : public IPremiumSubscriptionService
{
public:
	PremiumSubscriptionService(IGameStateStorage& storage, const IPremiumSubscriptionProvider& subscription,
		IContentService& contents, ICashFlowAnalyticSender& cashFlow,
		const IPremiumSubscriptionConfiguration& configuration, const IGameFeaturesConfiguration& features,
		const ICampaignLevelProvider& campaign, const IInternalStatsProvider& stats, const IDateTimeProvider& clock)
		: _storage(storage), _subscription(subscription), _contents(contents), _cashFlow(cashFlow),
		  _configuration(configuration), _features(features), _campaign(campaign), _clock(clock), _afterAds(stats, clock) {}

	bool CanClaimDailyReward() const override;
	ContentItem ClaimDailyReward() override;
	void RefreshDailyRewardTimer() override;
	ContentItem Subscribe() override;
	bool CanShowOffer(OfferShowReason reason) override;
	void ShowOffer(OfferShowReason reason) override;

private:
	// The common end of claiming and subscribing; it answers the same reward, so that the caller
	// can show it.
	ContentItem Give(ContentItem reward);

	IGameStateStorage& _storage;
	// Asked anew for each action instead of keeping a subscription, so switching the feature takes
	// effect without a new service.
	const IPremiumSubscriptionProvider& _subscription;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
	const IPremiumSubscriptionConfiguration& _configuration;
	const IGameFeaturesConfiguration& _features;
	const ICampaignLevelProvider& _campaign;
	const IDateTimeProvider& _clock;
	// Remembers the ad count it was last asked at, which is why CanShowOffer can't be const. That
	// memory isn't saved and starts at 0 with each service.
	OfferAfterAds _afterAds;
};

} // namespace rooftop
