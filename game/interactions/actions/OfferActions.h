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

template<OfferShowReason Reason, bool ShowOnce>
class ShowPromoPremiumOfferPopup : public ITriggerableAction
{
public:
	explicit ShowPromoPremiumOfferPopup(PromoPremiumOffer& offer) : _offer(offer) {}

	Flow<> Trigger() override { return _offer.Show(Reason, ShowOnce); }

private:
	PromoPremiumOffer& _offer;
};

using ShowPromoPremiumOfferPopupOnCampaignMissionComplete = ShowPromoPremiumOfferPopup<OfferShowReason::MissionComplete, false>;
using ShowPromoPremiumOfferPopupOnArenaComplete = ShowPromoPremiumOfferPopup<OfferShowReason::ArenaComplete, true>;
using ShowPromoPremiumOfferPopupOnAnyActivityComplete =
	ShowPromoPremiumOfferPopup<OfferShowReason::AnyActivityComplete, true>;

// If popups are switched off at the start, the offer comes after the first thing that the player has finished.
class ShowPromoPremiumOfferPopupOnStart final : public ITriggerableAction
{
public:
	explicit ShowPromoPremiumOfferPopupOnStart(PromoPremiumOffer& offer) : _offer(offer) {}

	Flow<> Trigger() override;

private:
	PromoPremiumOffer& _offer;
};

class TryShowDelayedPromoPremiumOfferPopup final : public ITriggerableAction
{
public:
	TryShowDelayedPromoPremiumOfferPopup(PromoPremiumOffer& offer, const IActivitiesCompletionTrackingService& activities)
		: _offer(offer), _activities(activities) {}

	Flow<> Trigger() override;

private:
	PromoPremiumOffer& _offer;
	const IActivitiesCompletionTrackingService& _activities;
};

class ShowPromoCharacterOfferPopup final : public ITriggerableAction
{
public:
	ShowPromoCharacterOfferPopup(
		IPopupProvider& popups, const ICampaignLevelProvider& campaign, IContentClaimController& claims)
		: _popups(popups), _campaign(campaign), _claims(claims) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	const ICampaignLevelProvider& _campaign;
	IContentClaimController& _claims;
};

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

class ShowPremiumSubscriptionOfferAtStartup final : public ITriggerableAction
{
public:
	ShowPremiumSubscriptionOfferAtStartup(IPopupProvider& popups, IContentClaimController& claims)
		: _popups(popups), _claims(claims) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	IContentClaimController& _claims;
};

} // namespace rooftop
