/*
 * Gives the shared rig code its axes and distance if the driven camera is a framing one, and turns
 * the side view by the heading of the unit that it follows.
 */
#include "game/camera/rigs/ThirdPersonVirtualCamera.h"

#include "engine/cameras/FramingCamera.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ThirdPersonVirtualCamera, AbstractCamera, Camera)
DESCRIBE_DERIVED(Camera2D, ThirdPersonVirtualCamera, DurationToSwitchOn)

FramingCamera* ThirdPersonVirtualCamera::Framing() const { return dynamic_cast<FramingCamera*>(Camera.Get()); }

std::optional<AbstractCamera::Axes> ThirdPersonVirtualCamera::FindAxes() const
{
	FramingCamera* framing = Framing();
	return framing ? std::optional<Axes>({framing->Horizontal, framing->Vertical}) : std::nullopt;
}

void ThirdPersonVirtualCamera::SetCameraDistance(float distanceToTarget)
{
	if (FramingCamera* framing = Framing())
		framing->Distance = distanceToTarget;
}

void Camera2D::RotateCameraInProfile(Vector2 from)
{
	const Ref<SceneObject> followed = FollowedTraget();
	if (!followed)
		return;
	const Vector3 forward = followed->Forward();
	const float heading = Atan2(forward.x, forward.z) * DegreesPerRadian;
	const float height = AxisRotations().y;
	// A hero with a heading of 30 gives -60. The height is the rig's own, not that of `from`.
	RotateToAngle(DurationToSwitchOn, {from.x, height}, {heading - 90, height});
}

void Camera2D::Rotate(CameraType, Vector2 from)
{
	// Comes before the turn, which puts back the input state that it found: if no other turn is
	// running, the input is still off afterwards.
	SetEnabledInput(false);
	RotateCameraInProfile(from);
}

} // namespace rooftop
