#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The bones that everybody has. An object below the animator bears the bone's name.
enum class HumanBone
{
	Hips, Spine, Chest, UpperChest, Neck, Head,
	LeftShoulder, RightShoulder, LeftUpperArm, RightUpperArm, LeftLowerArm, RightLowerArm,
	LeftHand, RightHand,
	LeftUpperLeg, RightUpperLeg, LeftLowerLeg, RightLowerLeg, LeftFoot, RightFoot, LeftToes, RightToes,
	Count,
};

ENUM(HumanBone, Hips, Spine, Chest, UpperChest, Neck, Head, LeftShoulder, RightShoulder, LeftUpperArm,
	RightUpperArm, LeftLowerArm, RightLowerArm, LeftHand, RightHand, LeftUpperLeg, RightUpperLeg,
	LeftLowerLeg, RightLowerLeg, LeftFoot, RightFoot, LeftToes, RightToes)

} // namespace rooftop
