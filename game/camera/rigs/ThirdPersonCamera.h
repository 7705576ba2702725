#pragma once

#include "game/camera/rigs/AbstractCamera.h"

namespace rooftop {

// Goes around the hero on three circles: the rig of play.
class ThirdPersonCamera final : public AbstractCamera
{
public:
	Ref<rooftop::FreeLookCamera> FreeLook;
	float DeadZoneX = 0;   // a target within so much of the picture's width and height counts as seen
	float DeadZoneY = 0;
	float FrameAngle = 20; // degrees that the camera may look past a target

	const std::shared_ptr<const CameraOrbits>& Config() const override { return _config; }
	void SetConfig(std::shared_ptr<const CameraOrbits> config) override;
	rooftop::FreeLookCamera* FreeLookCamera() const override { return FreeLook.Get(); }
	rooftop::VirtualCamera* VirtualCamera() const override { return nullptr; }
	Vector3 Damping() const override;
	void SetDamping(const Vector3& damping) override;
	void SetLookDirection(const Vector3& direction) override;
	void MoveTargetToFrame(const Camera& mainCamera, const Vector3& target, const Vector3& directionToTarget,
		float duration) override;

	DESCRIBED(ThirdPersonCamera)

private:
	rooftop::VirtualCamera& Driven() const override;
	std::optional<Axes> FindAxes() const override;
	bool IsInPicture(const Camera& mainCamera, const Vector3& target) const;

	std::shared_ptr<const CameraOrbits> _config;
};

} // namespace rooftop
