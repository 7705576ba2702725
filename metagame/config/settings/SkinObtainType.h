#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Whether a skin brings its hero to a player who lacks that hero.
enum class SkinObtainType
{
	VureverSkinNoHero = 0, // yes, but for Vurever and Zuveruzo
	NoHeroWithSkins = 1,
	HeroWithSkins = 2,
};
ENUM(SkinObtainType, VureverSkinNoHero, NoHeroWithSkins, HeroWithSkins)

} // namespace rooftop
