/*
 * Sets the rotation from two axes, then places the camera backwards from a damped copy of the
 * followed position.
 */
#include "engine/cameras/FramingCamera.h"

#include "engine/cameras/CameraDamping.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(FramingCamera, VirtualCamera, Horizontal, Vertical, Distance, Damping)

void FramingCamera::Move(float seconds, bool isCut)
{
	Horizontal.Move(seconds);
	Vertical.Move(seconds);
	const Quaternion rotation = Quaternion::FromEuler({Vertical.Value, Horizontal.Value, 0});
	Object().SetRotation(rotation);
	if (!Follow)
		return;
	const Vector3 way = Follow->Position() + FollowOffset - _followed;
	// The way is damped in the camera's own axes, so that Damping.x means sideways at any heading.
	_followed += isCut ? way : rotation * Damped(rotation.Inverse() * way, Damping, seconds);
	Object().SetPosition(_followed - rotation * Vector3::Forward * Distance);
}

} // namespace rooftop
