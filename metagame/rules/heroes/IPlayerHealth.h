#pragma once

namespace rooftop {

// The health of the unit that the player controls.
class IPlayerHealth
{
public:
	virtual ~IPlayerHealth() = default;

	virtual void Restore() = 0; // up to its maximum, never down to it
};

} // namespace rooftop
