/*
 * Declares the implementation that shows an interstitial and then leads through the offers and
 * claims after it. Show can be awaited, while Request starts the same flow and keeps it in the
 * object's own set.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/ads/IInterstitials.h"

namespace rooftop {

class IAdsService;
class IAnalytics;
class IContentClaimController;
class IGameFeaturesConfiguration;
class IPlayerProvider;
class IPopupProvider;
class IViewNavigationTrackingService;

// None comes into a film or a talk, whoever asks.
class Interstitials final : public IInterstitials
{
public:
	Interstitials(IAdsService& ads, IPopupProvider& popups, const IGameFeaturesConfiguration& features,
		IContentClaimController& claims, IAnalytics& analytics, const IPlayerProvider& players,
		const IViewNavigationTrackingService& shown)
		: _ads(ads), _popups(popups), _features(features), _claims(claims), _analytics(analytics), _players(players),
		  _shown(shown) {}

	// Takes the name by value, because the flow still reads it after waiting, when a caller's
	// reference might be gone.
	Flow<> Show(InterstitialPlacementName placement) override;
	void Request(const InterstitialPlacementName& placement) override;

private:
	IAdsService& _ads;
	IPopupProvider& _popups;
	const IGameFeaturesConfiguration& _features;
	IContentClaimController& _claims;
	IAnalytics& _analytics;
	const IPlayerProvider& _players;
	const IViewNavigationTrackingService& _shown;
	// Holds the flows that Request starts, as no caller awaits them.
	Flows _flows;
};

} // namespace rooftop
