/*
 * Keeps the chest's wait as a single moment in the saved game state: CoolDown moves it ahead of
 * the clock and saves, and TimeLeft measures the distance to it.
 */
#include "app/windows/shop/ShopChest.h"

#include "base/ids/OfferId.h"
#include "base/time/DateTime.h"
#include "metagame/config/ads/IShopAdsConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/ShopState.h"

namespace rooftop {

bool ShopChest::Is(const OfferId& offer) const { return offer == _configuration.OfferId(); }

Duration ShopChest::TimeLeft() const
{
	// With a refresh at 12:30 this gives 20 minutes at 12:10 and minus 10 at 12:40.
	return _storage.Get().ShopState->AdRefreshTime - DateTime::Now();
}

void ShopChest::CoolDown()
{
	_storage.Get().ShopState->AdRefreshTime = DateTime::Now() + Duration::FromMinutes(_configuration.CooldownMinutes());
	_storage.Save();
}

} // namespace rooftop
