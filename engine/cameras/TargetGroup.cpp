/*
 * Places an object at the weighted mean of its targets' positions: weights 1 and 3 at x 0 and 4
 * give x 3.
 */
#include "engine/cameras/TargetGroup.h"

#include "engine/cameras/CameraLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(GroupTarget, Object, Weight, Radius)
DESCRIBE_DERIVED(TargetGroup, Component, Targets)

void TargetGroup::Move()
{
	Vector3 sum;
	float weight = 0;
	for (const GroupTarget& target : Targets)
	{
		if (!target.Object)
			continue;
		sum += target.Object->Position() * target.Weight;
		weight += target.Weight;
	}
	// Without any weight the object stays put, and nothing is divided by zero.
	if (weight > 0)
		Object().SetPosition(sum / weight);
}

void TargetGroup::WhenEnabled() { CameraLoop::Current().Add(*this); }
void TargetGroup::WhenDisabled() { CameraLoop::Current().Remove(*this); }

} // namespace rooftop
