#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Keeps turning its object about its own axes, in another way each time that it is enabled.
class RandomRotationUtility : public Component
{
public:
	float Speed = 0; // up to so many degrees a second about each axis

	void WhenEnabled() override;
	void Update() override;

	DESCRIBED(RandomRotationUtility)

private:
	Vector3 _randomRotation;
};

} // namespace rooftop
