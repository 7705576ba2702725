#pragma once

#include "base/maths/Quaternion.h"
#include "base/records/Describe.h"

namespace rooftop {

enum class IkGoal
{
	LeftFoot,
	RightFoot,
	LeftHand,
	RightHand,
};
ENUM(IkGoal, LeftFoot, RightFoot, LeftHand, RightHand)

// Where a hand or foot should be, and how much that counts against the clip.
struct IkTarget
{
	float PositionWeight = 0;
	Vector3 Position;
	float RotationWeight = 0;
	Quaternion Rotation = Quaternion::Identity;
};

// What someone looks at, and how much he turns for it.
struct IkLook
{
	float Weight = 0;
	float BodyWeight = 0;
	float HeadWeight = 1;
	Vector3 Position;
};

// A component that sets the targets of its object's animator: every frame, for each layer that asks for it.
class IIkPass
{
public:
	virtual ~IIkPass() = default;
	virtual void OnAnimatorIk(int layer) = 0;
};

} // namespace rooftop
