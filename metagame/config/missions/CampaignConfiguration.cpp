/*
 * Gives out the campaign's list of mission chains from the game config.
 */
#include "metagame/config/missions/CampaignConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/CampaignConfig.h"

namespace rooftop {

// Refers to the list in the config and keeps its order, which is the order of play, so callers
// must not treat it as unsorted.
const List<Owned<CampaignChainOverrideConfig>>& CampaignConfiguration::CampaignChainOverrideSet() const
{
	return Need(_gameConfigProvider.Get().Campaign, "Campaign").CampaignChainOverrideSet;
}

} // namespace rooftop
