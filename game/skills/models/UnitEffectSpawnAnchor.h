#pragma once

#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"

namespace rooftop {

// Where on a unit an effect or a projectile starts.
struct UnitEffectSpawnAnchor
{
	bool UseWeapon = false; // at the weapon, if the unit holds one
	HumanBone Bone = HumanBone::Hips;

	DESCRIBED(UnitEffectSpawnAnchor)
};

} // namespace rooftop
