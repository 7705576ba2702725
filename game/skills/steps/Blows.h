#pragma once

#include "base/Ref.h"
#include "engine/animation/HumanBone.h"

#include <vector>

namespace rooftop {

class IUnit;
struct DamageObject;
struct Vector3;

// The position of this bone, or of the unit, if it has no such bone.
Vector3 BonePosition(const IUnit& unit, HumanBone bone);

// Deals one hit to the target alone, if there is one, and then another to those around. All are hit, even if the first blow ends
// the skill.
void StrikeOneAndOthers(
	const IUnit& unit, IUnit* target, const DamageObject& hit, const std::vector<Ref<IUnit>>& others, const DamageObject& splash);

} // namespace rooftop
