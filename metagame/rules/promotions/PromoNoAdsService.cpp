#include "metagame/rules/promotions/PromoNoAdsService.h"

#include "base/maths/Saturate.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/promotions/IPromoNoAdsConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PromoNoAdsState.h"

namespace rooftop {

bool PromoNoAdsService::CanShowOffer(OfferShowReason reason)
{
	if (reason == OfferShowReason::AfterInterstitial)
		return CanShowAfterInterstitial();
	return reason == OfferShowReason::Cheats && IsEnabled();
}

void PromoNoAdsService::ShowOffer(OfferShowReason reason)
{
	if (reason != OfferShowReason::AfterInterstitial)
		return;
	LogEntry& log = _storage.Get().PromoNoAds->ShowLog[_configuration.OfferId()];
	log = {SaturatedAdd(ShownToday(log), 1), _clock.UtcNow()};
	_storage.Save();
}

bool PromoNoAdsService::IsEnabled() const
{
	return _features.Get().IsNoAdsPromoEnabled && _features.Get().IsInAppPurchaseEnabled;
}

bool PromoNoAdsService::CanShowAfterInterstitial()
{
	const GameState& game = _storage.Get();
	int count = _stats.InterstitialAdWatchedCount();
	if (!IsEnabled() || game.IsNoAdsPurchased || game.IsPlayOfflinePurchased || count == _lastInterstitialCount
		|| !_configuration.IsCampaignPlusSideLevelSatisfy(_campaign.CurrentCampaignPlusSideLevel()))
		return false;

	_lastInterstitialCount = count;
	int step = _configuration.InterstitialStep();
	if (count < 1 || step == 0 || count % step != 0)
		return false;
	const LogEntry* log = game.PromoNoAds->ShowLog.Find(_configuration.OfferId());
	int shown = log ? ShownToday(*log) : 0;
	return shown == 0 || shown < _configuration.DailyShowCount();
}

int PromoNoAdsService::ShownToday(const LogEntry& log) const
{
	// With the clock set back it is still the same day.
	return log.LastTimestamp.Date() >= _clock.UtcNow().Date() ? log.Count : 0;
}

} // namespace rooftop
