#pragma once

#include "engine/scene/Component.h"
#include "game/camera/ICameraManager.h"

namespace rooftop {

class AbstractCamera;
class Camera2D;
class CameraBlender;
class LobbyCamera;

struct ThirdPersonCameraContainer
{
	rooftop::CameraType CameraType = rooftop::CameraType::Game; // the type that this rig serves
	bool DetachFromParent = false;                              // if true, the rig leaves its parent and moves by itself
	Ref<AbstractCamera> Camera;

	DESCRIBED(ThirdPersonCameraContainer)
};

// Exists as long as the game runs, with all rigs. Derived classes decide which rig serves which type.
class AbstractCameraManager : public Component, public ICameraManager
{
public:
	List<ThirdPersonCameraContainer> CameraContainers = Empty;
	Ref<Camera2D> SideView;
	Ref<rooftop::LobbyCamera> Lobby;
	Ref<CameraBlender> OutputBlendController; // on the camera that the player looks through

	IThirdPersonCamera* PlayerCamera() const override;
	ILobbyCamera* LobbyCamera() const override;
	Camera* MainCamera() const override;
	void SetLobbyTarget(Ref<SceneObject>) override {} // the lobby's scene places its camera
	void UpdatePhysicalCameraState(CameraType) override {}
	void SetTarget(Ref<SceneObject> target) override;
	void ResetCameraPosition(IThirdPersonCamera& camera) override;
	void EnableCamera2D(bool isEnabled) override;

	void WhenCreated() override;

	DESCRIBED(AbstractCameraManager)

protected:
	IThirdPersonCamera* FindRig(CameraType camera) const; // only a rig of exactly this type

	// Moves the new type's camera to where the old one was. `Activate` switches on the rig of the new type, and all others off.
	void HandOnPosition(CameraType from, CameraType to);
	void Activate(CameraType camera);

	CameraType _currentCamera = CameraType::None;
	Ref<SceneObject> _targetUnit;

private:
	SceneObject* FindTransform(CameraType camera) const;

	Subscription _activation;
};

} // namespace rooftop
