#pragma once

namespace rooftop {

class Collider;

// Something began or ceased between two colliders.
struct Meeting
{
	Collider* First;
	Collider* Second;
	bool Begins;
};

} // namespace rooftop
