#pragma once

#include "engine/cameras/CameraAxis.h"
#include "engine/cameras/VirtualCamera.h"

namespace rooftop {

// Turns by two angles and keeps what it follows straight ahead, at a distance.
class FramingCamera : public VirtualCamera
{
public:
	// Degrees: its heading, as in the world, and how far down it looks.
	CameraAxis Horizontal = {.Speed = 180, .Min = -180, .Max = 180, .IsRing = true};
	CameraAxis Vertical = {.Speed = 90, .Min = -70, .Max = 70};
	float Distance = 10;
	Vector3 Damping; // seconds to catch up to the side, upwards and forwards

	DESCRIBED(FramingCamera)

protected:
	void Move(float seconds, bool isCut) override;

private:
	Vector3 _followed;
};

} // namespace rooftop
