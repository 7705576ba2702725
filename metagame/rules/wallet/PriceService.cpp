/*
 * Checks a price against the inventory of the current game state; nothing is paid or saved here.
 */
#include "metagame/rules/wallet/PriceService.h"

#include "metagame/rules/game/Game.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/wallet/IPriceModel.h"

namespace rooftop {

bool PriceService::CanPay(const IPrice& price) const
{
	return _prices.CanPayPrice(Game(_storage.Get()).Inventory(), price);
}

} // namespace rooftop
