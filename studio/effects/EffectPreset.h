#pragma once

#include "base/maths/Vector3.h"
#include "engine/animation/HumanBone.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

// How an effect is used: for how long, and where on a unit. Whoever needs another lifetime changes a copy.
struct EffectPreset
{
	EffectSelector Effect;
	float Lifetime = 0; // seconds
	bool UseRealtime = false;

	// Whether particles come from the unit's own skinned mesh, or from the one of this name.
	bool UseUnitMesh = false;
	bool UseCustomMesh = false;
	std::string CustomMeshName;

	bool AttachToBoneRotation = false;    // it follows the bone's position and rotation
	bool AttachToBoneTranslation = false; // it follows the body's position; the offset turns with the body
	HumanBone Bone = HumanBone::Hips;
	std::string NonHumanoidBone;          // used instead where there is one

	Vector3 Offset;
	bool IsRelativeOffset = false; // in the space of the bone, not of the world
	bool BoneRotation = false;     // it takes the bone's rotation
	Vector3 Rotation;              // degrees, about its own axes
	bool SetScale = false;
	Vector3 Scale = Vector3::One;
	bool UseLocalParameters = false; // position and rotation count within its parent

	DESCRIBED(EffectPreset)
};

} // namespace rooftop
