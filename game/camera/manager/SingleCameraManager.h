#pragma once

#include "base/maths/Curve.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/flow/Flow.h"
#include "game/camera/manager/AbstractCameraManager.h"

namespace rooftop {

class IGameSettingsConfiguration;
class IPlayerProvider;
struct CharacterCameraConfigs;

// Has one rig for all of play, and tunes it in each frame: the faster the hero runs away from it, the wider it looks and
// the further it stays behind. How much so depends on the current type.
class SingleCameraManager final : public AbstractCameraManager
{
public:
	float TransitionAccelerationSpeed = 1;
	Curve TransitionAccelerationCurve; // how much faster everything changes, by nearly the hero's pace: 0 to 1
	float MaxMovementSpeed = 30;       // metres a second that count as full speed
	float SetOrbitsSpeed = 1;          // metres a second, of each height and radius
	float SetFOVSpeed = 1;             // degrees a second
	float SetDampingSpeed = 1;

	void Construct(const IPlayerProvider& player, const IGameSettingsConfiguration& settings,
		const CharacterCameraConfigs& configs);

	void SetPhysicalCameraEnabled(bool isEnabled) override;
	void UpdatePhysicalCameraState(CameraType camera) override;
	void SetCamera(CameraType next) override;
	IThirdPersonCamera* GetCamera(CameraType camera) const override;
	void SetCameraDamping(CameraType camera, const Vector3& damping, bool setImmediately) override;
	void CompleteCurrentBlend() override;
	void SetCurrentFOV(float fov) override { _currentFOV = fov; }
	void UpdateCameraConfigs(const CameraConfigSet& configs) override;
	void TuneAnew() override;

	void WhenCreated() override;
	void Update() override;
	void Check() const;

	DESCRIBED(SingleCameraManager)

private:
	static Flow<> CompleteNextBlend(Ref<CameraBlender> blender);
	void UseConfig(CameraType camera);
	void SetRecentering(CameraType camera);
	bool IsTuned() const;
	float PlayersPace() const; // away from the camera; 1 is full speed

	const IPlayerProvider* _player = nullptr;
	const IGameSettingsConfiguration* _settings = nullptr;
	const CameraConfigSet* _configs = nullptr;

	const SingleCameraConfig* _config = nullptr;      // of the current type, and its orbits at rest and at full speed
	CameraOrbits _slow;
	CameraOrbits _fast;
	IThirdPersonCamera* _currentGameCamera = nullptr; // the rig that is tuned
	std::shared_ptr<CameraOrbits> _currentOrbits;     // null until there was a configuration
	float _currentFOV = 0;
	Vector3 _currentDamping;
	Vector3 _targetDamping;
	float _transition = 0;
};

} // namespace rooftop
