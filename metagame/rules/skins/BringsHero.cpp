/*
 * Decides by one setting whether a skin may bring its hero, after refusing heroes that aren't
 * configured.
 */
#include "metagame/rules/skins/BringsHero.h"

#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

namespace rooftop {

bool BringsHero(const IGameSettingsConfiguration& settings, const ICharacterConfiguration& heroes, CharacterId hero)
{
	if (!heroes.IsExists(hero))
		return false;
	// With this setting all configured heroes but these two come along.
	if (settings.SkinObtainType() == SkinObtainType::VureverSkinNoHero)
		return hero != CharacterId::Vurever && hero != CharacterId::Zuveruzo;
	return settings.SkinObtainType() == SkinObtainType::HeroWithSkins;
}

} // namespace rooftop
