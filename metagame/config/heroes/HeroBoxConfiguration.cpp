/*
 * Gives out the configured hero boxes, either the whole list or the one of a given hero.
 */
#include "metagame/config/heroes/HeroBoxConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/HeroBoxConfig.h"

namespace rooftop {

const List<Owned<HeroBoxConfig>>& HeroBoxConfiguration::GetAllInfo() const
{
	return _provider.Get().HeroBoxSet;
}

// Takes the first box in list order whose hero matches, so a second box for the same hero is never
// returned here. A hero without a box goes to Found.
const IHeroBoxInfo& HeroBoxConfiguration::GetInfo(CharacterId characterId) const
{
	return Found(FindFirst(GetAllInfo(), &HeroBoxConfig::CharacterId, characterId),
		"Can't find {0} with character id {1}", "HeroBoxConfig", characterId);
}

} // namespace rooftop
