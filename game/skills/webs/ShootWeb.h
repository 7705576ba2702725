#pragma once

#include "engine/animation/HumanBone.h"
#include "game/skills/IWebSpawner.h"

namespace rooftop {

class IUnit;
struct MathWebConfig;

// Shoots a web from a hand to a place, or to a unit's bone, which the web then follows. Once it sticks it lets go, and vanishes
// within so many seconds, also if the unit is gone by then. None where the unit has no such hand. It may have a look of its own.
Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, const Vector3& place, float lifetime,
	const MathWebConfig* look = nullptr);
Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, SceneObject& target, float lifetime,
	const MathWebConfig* look = nullptr);

} // namespace rooftop
