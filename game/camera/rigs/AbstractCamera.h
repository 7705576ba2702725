#pragma once

#include "engine/flow/Flows.h"
#include "engine/scene/Component.h"
#include "game/camera/IThirdPersonCamera.h"

namespace rooftop {

class CamShake;
class TargetGroup;
struct CameraAxis;

// What all rigs have in common, whichever of the engine's cameras they drive.
class AbstractCamera : public Component, public IThirdPersonCamera
{
public:
	Ref<TargetGroup> Targets; // if set, it gets the targets, and the camera follows it
	Ref<CamShake> ShakeComponent;
	Vector2 BaseRotation;     // `Reset` goes back to it

	float FOV() const override;
	void SetFOV(float fov) override;

	SceneObject& Transform() const override;
	void Reset() override;
	void SetFollowTarget(Ref<SceneObject> unit) override;
	void SetTargets(const std::vector<Ref<SceneObject>>& units) override;
	Vector2 AxisRotations() const override;
	void SetAxisRotations(Vector2 rotations) override;
	bool IsActive() const override;
	void SetIsActive(bool isActive) override;
	void SetCameraDistance(float) override {}

	Ref<SceneObject> FollowedTraget() const override { return _unitTarget; }
	bool EnabledInput() const override { return _isInputEnabled; }
	void SetEnabledInput(bool isEnabled) override;
	Vector2 AxisRotationsInput() const override;
	void SetAxisRotationsInput(Vector2 input) override;
	Vector2 Forward() const override;
	Vector3 Position() const override;
	void Shake(float scale) override;
	void Shake(const ShakeCameraSettings& settings) override;

	DESCRIBED(AbstractCamera)

protected:
	struct Axes
	{
		CameraAxis& Horizontal;
		CameraAxis& Vertical;
	};

	virtual rooftop::VirtualCamera& Driven() const = 0;
	virtual std::optional<Axes> FindAxes() const = 0; // nothing for a camera that can't be turned

	// Turns the camera from one position of its axes to another. The player can't turn it meanwhile.
	void RotateToAngle(float duration, Vector2 from, Vector2 to);

private:
	Flow<> Rotate(float duration, Vector2 from, Vector2 to, bool isDirect);

	Ref<SceneObject> _unitTarget;
	bool _isInputEnabled = true;
	rooftop::Flows _turn{*this}; // goes on while the rig is off, since its end gives the input back
};

} // namespace rooftop
