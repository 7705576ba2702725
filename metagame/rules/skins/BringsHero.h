#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/config/settings/SkinObtainType.h"

namespace rooftop {

// Whether a skin of this hero comes with the hero, if the player lacks it.
inline bool BringsHero(SkinObtainType type, const CharacterId& hero)
{
	if (type == SkinObtainType::VureverSkinNoHero)
		return hero != CharacterId::Vurever && hero != CharacterId::Zuveruzo;
	return type == SkinObtainType::HeroWithSkins;
}

} // namespace rooftop
