#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"

namespace rooftop {

// A web line that an animation shoots.
struct WebSpawnConfig
{
	float Lifetime = 0; // seconds; without one it stays until an animation hides it
	HumanBone From = HumanBone::RightHand;
	Vector3 To;         // in the world

	DESCRIBED(WebSpawnConfig)
};

} // namespace rooftop
