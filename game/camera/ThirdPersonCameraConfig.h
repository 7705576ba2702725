#pragma once

#include "engine/cameras/FreeLookCamera.h"

namespace rooftop {

// The three circles on which a rig goes around the hero, as authored or as the testers of this device set them.
struct ThirdPersonCameraConfig
{
	bool LoadConfigsFromPrefs = false;
	CameraOrbit TopOrbit;
	CameraOrbit MiddleOrbit;
	CameraOrbit BottomOrbit;

	CameraOrbits Orbits() const;

	// Saves the circles on this device, if it keeps its own.
	void SaveOrbits(const CameraOrbits& orbits) const;

	DESCRIBED(ThirdPersonCameraConfig)
};

CameraOrbits Lerp(const CameraOrbits& from, const CameraOrbits& to, float part);

// Changes each height and each radius by at most this step.
CameraOrbits MoveTowards(const CameraOrbits& from, const CameraOrbits& to, float step);

} // namespace rooftop
