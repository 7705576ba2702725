/*
 * Passes on the list of environments from the game configuration.
 */
#include "metagame/config/world/EnvironmentByCampaignLevelSetConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const List<Owned<EnvironmentByCampaignLevelConfig>>&
EnvironmentByCampaignLevelSetConfiguration::EnvironmentByCampaignLevelConfigs() const
{
	// The whole list, unfiltered: choosing the entries that fit a level is left to the caller.
	return _gameConfigProvider.Get().EnvironmentByCampaignLevelSet;
}

} // namespace rooftop
