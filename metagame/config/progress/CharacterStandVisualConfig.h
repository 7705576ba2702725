#pragma once

#include "base/ids/CharacterId.h"
#include "base/maths/Quaternion.h"
#include "base/records/Describe.h"

namespace rooftop {

// How a hero stands before the camera that shows the rewards of progressions.
struct CharacterStandVisualConfig
{
	rooftop::CharacterId CharacterId;
	Vector3 PlayerOffset;
	Quaternion PlayerRotation;
	float CameraFOV = 0; // degrees

	DESCRIBED(CharacterStandVisualConfig)
};

} // namespace rooftop
