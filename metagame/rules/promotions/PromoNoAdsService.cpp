/*
 * Offers a game without ads after some interstitials, until the player has bought that or offline
 * play.
 */
#include "metagame/rules/promotions/PromoNoAdsService.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/promotions/IPromoNoAdsConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PromoNoAdsState.h"

namespace rooftop {

bool PromoNoAdsService::CanShowOffer(OfferShowReason reason)
{
	if (reason == OfferShowReason::AfterInterstitial)
		return CanShowAfterInterstitial();
	// Cheats need only the feature switches; purchases, campaign level and daily count are passed
	// over.
	return reason == OfferShowReason::Cheats && IsEnabled();
}

void PromoNoAdsService::ShowOffer(OfferShowReason reason)
{
	if (reason != OfferShowReason::AfterInterstitial)
		return;
	// The log is kept by offer id, so showings of one offer don't count against another that is
	// configured later.
	_afterAds.Count(_storage.Get().PromoNoAds->ShowLog[_configuration.OfferId()]);
	_storage.Save();
}

bool PromoNoAdsService::IsEnabled() const
{
	return _features.Get().IsNoAdsPromoEnabled && _features.Get().IsInAppPurchaseEnabled;
}

bool PromoNoAdsService::CanShowAfterInterstitial()
{
	const GameState& game = _storage.Get();
	// The order matters: IsDue notes the ad count when asked, so it comes last and isn't used up
	// while another condition forbids the offer.
	return IsEnabled() && !game.IsNoAdsPurchased && !game.IsPlayOfflinePurchased
		&& _configuration.IsCampaignPlusSideLevelSatisfy(_campaign.CurrentCampaignPlusSideLevel())
		&& _afterAds.IsDue(_configuration.InterstitialStep(), _configuration.DailyShowCount(),
			game.PromoNoAds->ShowLog.Find(_configuration.OfferId()));
}

} // namespace rooftop
