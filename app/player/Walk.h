#pragma once

#include "engine/flow/Flow.h"
#include "engine/navigation/NavigationPath.h"

namespace rooftop {

class IUnit;
class PhoneHands;

// How he brings the hero somewhere: around houses while the hero is on the ground, straight ahead elsewhere. Whoever gets no
// nearer jumps and dashes.
class Walk
{
public:
	explicit Walk(PhoneHands& hands) : _hands(hands) {}

	// Walks there for a tenth of a second.
	Flow<> Towards(IUnit& hero, Vector3 goal);

	// Where the way there turns next.
	Vector3 NextCorner(const IUnit& hero, const Vector3& goal);

private:
	Flow<> Leap(const char* skill, bool isUp);
	static bool CanOnlyJump(const IUnit& hero, const Vector3& goal);
	bool IsStuck(const Vector3& place);

	PhoneHands& _hands;
	NavigationPath _path;
	Vector3 _lastPlace;
	int _stuck = 0; // steps that brought him nowhere
};

} // namespace rooftop
