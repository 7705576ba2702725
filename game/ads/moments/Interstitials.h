#pragma once

#include "engine/flow/Flows.h"
#include "game/ads/IInterstitials.h"

namespace rooftop {

class IAdsService;
class IAnalytics;
class IContentClaimController;
class IGameFeaturesConfiguration;
class IPopupProvider;

class Interstitials final : public IInterstitials
{
public:
	Interstitials(IAdsService& ads, IPopupProvider& popups, const IGameFeaturesConfiguration& features,
		IContentClaimController& claims, IAnalytics& analytics)
		: _ads(ads), _popups(popups), _features(features), _claims(claims), _analytics(analytics) {}

	Flow<> Show(InterstitialPlacementName placement) override;
	void Request(const InterstitialPlacementName& placement) override;

private:
	IAdsService& _ads;
	IPopupProvider& _popups;
	const IGameFeaturesConfiguration& _features;
	IContentClaimController& _claims;
	IAnalytics& _analytics;
	Flows _flows;
};

} // namespace rooftop
