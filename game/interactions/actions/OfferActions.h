#pragma once

#include "game/interactions/ITriggerableAction.h"
#include "metagame/core/OfferShowReason.h"

namespace rooftop {

class IActivitiesCompletionTrackingService;
class ICampaignLevelProvider;
class IContentClaimController;
class IGameFeaturesConfiguration;
class IOfferService;
class IPopupProvider;
class IPremiumSubscriptionService;
class IPromoPremiumOfferService;
class ISceneLoadService;

// What is offered to the player at a moment. The windows themselves decide whether they really show; either way they hide in
// the end. What the player took is shown to him before anything else comes.

// The offer that belongs to a reason, if there is one.
class PromoPremiumOffer
{
public:
	PromoPremiumOffer(IPopupProvider& popups, const IPromoPremiumOfferService& promotions, const IOfferService& offers,
		IContentClaimController& claims, const IGameFeaturesConfiguration& features, const ISceneLoadService& scenes)
		: _popups(popups), _promotions(promotions), _offers(offers), _claims(claims), _features(features), _scenes(scenes) {}

	Flow<> Show(OfferShowReason reason, bool showOnce);
	bool IsPopupsAtStartDisabled() const;

private:
	IPopupProvider& _popups;
	const IPromoPremiumOfferService& _promotions;
	const IOfferService& _offers;
	IContentClaimController& _claims;
	const IGameFeaturesConfiguration& _features;
	const ISceneLoadService& _scenes;
};

Flow<> ShowPromoPremiumOfferPopupOnCampaignMissionComplete(PromoPremiumOffer& offer);
Flow<> ShowPromoPremiumOfferPopupOnArenaComplete(PromoPremiumOffer& offer);
Flow<> ShowPromoPremiumOfferPopupOnAnyActivityComplete(PromoPremiumOffer& offer);

// If popups are switched off at the start, the offer comes after the first thing that the player has finished.
Flow<> ShowPromoPremiumOfferPopupOnStart(PromoPremiumOffer& offer);

Flow<> TryShowDelayedPromoPremiumOfferPopup(PromoPremiumOffer& offer, IActivitiesCompletionTrackingService& activities);

Flow<> ShowPromoCharacterOfferPopup(IPopupProvider& popups, ICampaignLevelProvider& campaign, IContentClaimController& claims);

// Nothing waits until the player has taken his gift.
class ShowPremiumSubscriptionDailyRewardsPopup final : public ITriggerableAction
{
public:
	ShowPremiumSubscriptionDailyRewardsPopup(IPopupProvider& popups, const IPremiumSubscriptionService& subscription)
		: _popups(popups), _subscription(subscription) {}

	int Priority() const override { return 1; }
	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	const IPremiumSubscriptionService& _subscription;
};

Flow<> ShowPremiumSubscriptionOfferAtStartup(IPopupProvider& popups, IContentClaimController& claims);

} // namespace rooftop
