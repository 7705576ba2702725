/*
 * Fulfils the camera manager's interface without any camera: commands do nothing and getters give
 * null. The effects inherited from `ICameraManager` stop at their null checks, so they can be
 * called on it like on a real manager. Code that uses a rig directly has to check for null itself.
 */
#pragma once

#include "game/camera/ICameraManager.h"

namespace rooftop {

// For enemies, who move by the same rules as the hero but have no camera.
class MockCameraManager : public ICameraManager
{
public:
	IThirdPersonCamera* PlayerCamera() const override { return nullptr; }
	ILobbyCamera* LobbyCamera() const override { return nullptr; }
	Camera* MainCamera() const override { return nullptr; }
	void SetPhysicalCameraEnabled(bool) override {}
	void UpdatePhysicalCameraState(CameraType) override {}
	void SetCamera(CameraType) override {}
	IThirdPersonCamera* GetCamera(CameraType) const override { return nullptr; }
	void SetLobbyTarget(Ref<SceneObject>) override {}
	void SetTarget(Ref<SceneObject>) override {}
	void ResetCameraPosition(IThirdPersonCamera&) override {}
	void SetCameraDamping(CameraType, const Vector3&, bool) override {}
	void CompleteCurrentBlend() override {}
	void EnableCamera2D(bool) override {}
	void SetCurrentFOV(float) override {}
	void UpdateCameraConfigs(const CameraConfigSet&) override {}
};

} // namespace rooftop
