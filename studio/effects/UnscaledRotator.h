#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Spins its object, also while the game stands still.
class UnscaledRotator : public Component
{
public:
	Vector3 direction{0, 0, 1}; // around each of its own axes
	float speed = 1;            // times 100 degrees a second

	void Update() override;

	DESCRIBED(UnscaledRotator)
};

} // namespace rooftop
