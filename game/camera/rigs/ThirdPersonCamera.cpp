/*
 * Passes orbits and damping on to a free-look camera and turns it towards things. A turn starts
 * from the present axes, takes a new heading in degrees and keeps the height. The movement over
 * time is left to `RotateToAngle`.
 */
#include "game/camera/rigs/ThirdPersonCamera.h"

#include "engine/cameras/Camera.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ThirdPersonCamera, AbstractCamera, FreeLook, DeadZoneX, DeadZoneY, FrameAngle)

// Degrees clockwise from the world's forward, from 0 to 360.
static float HeadingOf(const Vector3& direction)
{
	const float heading = Atan2(direction.x, direction.z) * DegreesPerRadian;
	// A direction of (-1, 0, 0) gives -90 and so becomes 270.
	return heading < 0 ? heading + 360 : heading;
}

VirtualCamera& ThirdPersonCamera::Driven() const { return *FreeLook; }

std::optional<AbstractCamera::Axes> ThirdPersonCamera::FindAxes() const
{
	return Axes{FreeLook->Horizontal, FreeLook->Vertical};
}

void ThirdPersonCamera::SetConfig(std::shared_ptr<const CameraOrbits> config)
{
	// Equal orbits keep the old pointer. A null is remembered, but the camera keeps the orbits
	// that it had.
	if (_config && config && *_config == *config)
		return;
	_config = std::move(config);
	if (_config)
		FreeLook->Orbits = _config;
}

Vector3 ThirdPersonCamera::Damping() const { return FreeLook->TopRig.Damping; }

void ThirdPersonCamera::SetDamping(const Vector3& damping)
{
	for (CameraRig* rig : FreeLook->Rigs())
		rig->Damping = damping;
}

void ThirdPersonCamera::SetLookDirection(const Vector3& direction)
{
	constexpr float Duration = 0.2f;
	const Vector2 now = AxisRotations();
	RotateToAngle(Duration, now, {HeadingOf(direction), now.y});
}

bool ThirdPersonCamera::IsInPicture(const Camera& mainCamera, const Vector3& target) const
{
	const Vector3 seen = mainCamera.WorldToViewport(target);
	// A zone of 0.2 takes places from 0.4 up to, but not including, 0.6; a zone of 0 takes none.
	const auto isWithin = [](float place, float zone) { return place >= 0.5f - zone / 2 && place < 0.5f + zone / 2; };
	return isWithin(seen.x, DeadZoneX) && isWithin(seen.y, DeadZoneY);
}

void ThirdPersonCamera::MoveTargetToFrame(const Camera& mainCamera, const Vector3& target,
	const Vector3& directionToTarget, float duration)
{
	if (IsInPicture(mainCamera, target))
		return;
	// How far it looks past the target, by the shorter way.
	const float past = std::remainder(HeadingOf(Object().Forward()) - HeadingOf(directionToTarget), 360.0f);
	if (std::abs(past) <= FrameAngle)
		return;
	Vector2 now = AxisRotations();
	if (now.x < 0)
		now.x += 360;
	// Looking at 50 with the target at 10 is 40 past it. With a `FrameAngle` of 20 the turn ends
	// at 50 - 40 + 20 = 30.
	RotateToAngle(duration, now, {now.x - past + std::clamp(past, -FrameAngle, FrameAngle), now.y});
}

} // namespace rooftop
