#pragma once

#include "game/camera/CameraType.h"
#include "game/camera/rigs/AbstractCamera.h"

namespace rooftop {

class FramingCamera;

// Stands where it is placed, or keeps its target in the picture at a distance if the camera that it drives can do so.
class ThirdPersonVirtualCamera : public AbstractCamera
{
public:
	Ref<rooftop::VirtualCamera> Camera;

	void SetCameraDistance(float distanceToTarget) override;

	const std::shared_ptr<const CameraOrbits>& Config() const override { return _config; }
	void SetConfig(std::shared_ptr<const CameraOrbits> config) override { _config = std::move(config); }
	rooftop::FreeLookCamera* FreeLookCamera() const override { return nullptr; }
	rooftop::VirtualCamera* VirtualCamera() const override { return Camera.Get(); }
	Vector3 Damping() const override { return _damping; }
	void SetDamping(const Vector3& damping) override { _damping = damping; }
	void SetLookDirection(const Vector3&) override {}
	void MoveTargetToFrame(const rooftop::Camera&, const Vector3&, const Vector3&, float) override {}

	DESCRIBED(ThirdPersonVirtualCamera)

private:
	rooftop::VirtualCamera& Driven() const override { return *Camera; }
	std::optional<Axes> FindAxes() const override;
	FramingCamera* Framing() const;

	// These are kept, but change nothing.
	std::shared_ptr<const CameraOrbits> _config;
	Vector3 _damping;
};

// Looks at the hero from his side.
class Camera2D final : public ThirdPersonVirtualCamera
{
public:
	float DurationToSwitchOn = 0.5f; // seconds that the turn to his side takes

	SceneObject& Transform() const override { return Object(); }

	// Turns to the hero's side from where another rig looks.
	void RotateCameraInProfile(Vector2 from);
	void Rotate(CameraType, Vector2 from); // does the same and takes the camera from the player

	DESCRIBED(Camera2D)
};

} // namespace rooftop
