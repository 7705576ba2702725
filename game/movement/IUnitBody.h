#pragma once

namespace rooftop {

// How a unit stands and moves in the world.
class IUnitBody
{
public:
	virtual ~IUnitBody() = default;

	// Brings the vertical velocity closer to that of a free fall. Nothing moves before the body does.
	virtual void ApplyGravity(float deltaTime) = 0;
};

} // namespace rooftop
