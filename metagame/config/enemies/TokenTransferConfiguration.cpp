/*
 * Reads the token transfer cost from the game config on each call, so that no copy of the number
 * is kept here.
 */
#include "metagame/config/enemies/TokenTransferConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/enemies/TokenTransferConfig.h"

namespace rooftop {

float TokenTransferConfiguration::TokenTransferCost() const
{
	return Need(_gameConfigProvider.Get().TokenTransferConfig, "TokenTransferConfig").TokenTransferCost;
}

} // namespace rooftop
