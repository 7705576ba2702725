/*
 * Reads the initial content pack straight from the root on each call.
 */
#include "metagame/config/GameConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"

namespace rooftop {

ContentPackId GameConfiguration::GetInitialContentPack() const
{
	return _provider.Get().StartGameContentPackId;
}

} // namespace rooftop
