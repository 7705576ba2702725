#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/config/settings/SkinObtainType.h"

namespace rooftop {

// Whether a skin brings its hero to a player who lacks that hero.
inline bool BringsHero(SkinObtainType type, const CharacterId& hero)
{
	switch (type)
	{
		case SkinObtainType::VureverSkinNoHero: return !(hero == CharacterId::Vurever || hero == CharacterId::Zuveruzo);
		case SkinObtainType::NoHeroWithSkins: return false;
		case SkinObtainType::HeroWithSkins: return true;
	}
	return false;
}

} // namespace rooftop
