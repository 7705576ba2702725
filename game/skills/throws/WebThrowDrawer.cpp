/*
 * Draws a circle around its object, a line from the middle towards the thing and a line from the
 * throw position towards the target, once a throw has filled in the fields.
 */
#include "game/skills/throws/WebThrowDrawer.h"

#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(WebThrowDrawer, Component, Radius, BaseColor, StartThrowColor, EndThrowColor, ThrowPosition,
	TargetDirection, ThrowedObjectDirection, RotateAngle, RotateToThrowAngle)

void WebThrowDrawer::Draw(Gizmos& gizmos) const
{
	if (TargetDirection == Vector3::Zero) // the hero has thrown nothing yet
		return;
	const Vector3 middle = Object().Position();
	gizmos.DrawEllipse(middle, Quaternion::Look(Vector3::Up), Radius, Radius, 36, BaseColor);
	// This line and the next are as long as Radius if their directions have length 1.
	gizmos.DrawLine({middle, middle + ThrowedObjectDirection * Radius}, StartThrowColor);
	gizmos.DrawLine({ThrowPosition, ThrowPosition + TargetDirection * Radius}, EndThrowColor);
}

} // namespace rooftop
