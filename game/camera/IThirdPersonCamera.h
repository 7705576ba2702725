#pragma once

#include "base/maths/Vector3.h"
#include "game/camera/ICamera.h"
#include "game/core/TemporaryChanges.h"

#include <memory>

namespace rooftop {

class Camera;
class FreeLookCamera;
class VirtualCamera;
struct CameraOrbits;
struct ShakeCameraSettings;

// A camera rig that shows the hero during play.
class IThirdPersonCamera : public ICamera
{
public:
	// The circles on which the camera goes around the hero; null until they are set. Others may share and change them.
	virtual const std::shared_ptr<const CameraOrbits>& Config() const = 0;
	virtual Ref<SceneObject> FollowedTraget() const = 0;

	// While it is off the player can't turn the camera.
	virtual bool EnabledInput() const = 0;
	virtual void SetEnabledInput(bool isEnabled) = 0;

	// How the player turns it now.
	virtual Vector2 AxisRotationsInput() const = 0;
	virtual void SetAxisRotationsInput(Vector2 input) = 0;

	// Where it looks on the ground, x and z of length 1; zero if it looks straight up or down.
	virtual Vector2 Forward() const = 0;
	virtual Vector3 Position() const = 0;

	// The engine's camera that this rig drives: one of the two, and the other is null.
	virtual rooftop::FreeLookCamera* FreeLookCamera() const = 0;
	virtual rooftop::VirtualCamera* VirtualCamera() const = 0;

	virtual Vector3 Damping() const = 0;
	virtual void SetDamping(const Vector3& damping) = 0;

	virtual void SetLookDirection(const Vector3& direction) = 0;

	// Turns within this time until the target is in the picture, if it isn't yet.
	virtual void MoveTargetToFrame(const Camera& mainCamera, const Vector3& target, const Vector3& directionToTarget,
		float duration) = 0;

	virtual void SetConfig(std::shared_ptr<const CameraOrbits> config) = 0;

	virtual void Shake(float scale) = 0;
	virtual void Shake(const ShakeCameraSettings& settings) = 0;
};

// To take it from the player for a while: `_changes.Set(CameraInput(), *camera, false);`.
using CameraInput = ValueOf<&IThirdPersonCamera::EnabledInput, &IThirdPersonCamera::SetEnabledInput>;

} // namespace rooftop
