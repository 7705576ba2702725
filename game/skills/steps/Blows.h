#pragma once

#include "base/Ref.h"
#include "engine/animation/HumanBone.h"

#include <vector>

namespace rooftop {

class IUnit;
struct DamageObject;
struct Vector3;

// Where this bone of the unit is, or the unit, if it has none.
Vector3 BonePosition(const IUnit& unit, HumanBone bone);

// Deals one hit to the target alone, if there is one, and another to those around. All get theirs, also if the first blow ends
// the skill that strikes.
void StrikeOneAndOthers(
	const IUnit& unit, IUnit* target, const DamageObject& hit, const std::vector<Ref<IUnit>>& others, const DamageObject& splash);

} // namespace rooftop
