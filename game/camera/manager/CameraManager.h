#pragma once

#include "base/records/Map.h"
#include "game/camera/manager/AbstractCameraManager.h"

namespace rooftop {

struct ThirdPersonCameraConfig;

// Has a rig for each type. A type without one leaves the picture to whichever camera somebody else switches on.
class CameraManager final : public AbstractCameraManager
{
public:
	// For each type, the types that take over the direction of its view.
	Map<CameraType, List<CameraType>> TransitionsAllowedSetAxisRotations = Empty;

	void Construct(const ThirdPersonCameraConfig& config) { _config = &config; }

	void SetPhysicalCameraEnabled(bool) override {}
	void SetCamera(CameraType next) override;
	IThirdPersonCamera* GetCamera(CameraType camera) const override { return FindRig(camera); }
	void SetCameraDamping(CameraType, const Vector3&, bool) override {}
	void CompleteCurrentBlend() override {}
	void SetCurrentFOV(float) override {}
	void UpdateCameraConfigs(const CameraConfigSet&) override {}

	DESCRIBED(CameraManager)

private:
	void HandOnView(CameraType next);

	const ThirdPersonCameraConfig* _config = nullptr;
};

} // namespace rooftop
