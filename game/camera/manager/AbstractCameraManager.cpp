/*
 * Does the part of camera switching that the managers share: it finds the rig for a type, turns
 * that one on and the others off, and passes targets and positions to the cameras. Which rig
 * serves a type is asked through the virtual `GetCamera`, so several types may resolve to one rig.
 * `Activate` writes `_currentCamera`, while `PlayerCamera` and `EnableCamera2D` read it, so a
 * caller that needs the old type must take it before `Activate`.
 */
#include "game/camera/manager/AbstractCameraManager.h"

#include "engine/assets/ContentRule.h"
#include "engine/cameras/Camera.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/scene/Scenes.h"
#include "game/camera/lobby/LobbyCamera.h"
#include "game/camera/rigs/ThirdPersonVirtualCamera.h"
#include "studio/maths/MathUtilities.h"

namespace rooftop {

DESCRIBE(ThirdPersonCameraContainer, CameraType, DetachFromParent, Camera)
RULE(ThirdPersonCameraContainer, Camera, Needed())
DESCRIBE_DERIVED(AbstractCameraManager, Component, CameraContainers, SideView, Lobby, OutputBlendController)

void AbstractCameraManager::WhenCreated()
{
	Scenes& scenes = Scenes::Current();
	for (const ThirdPersonCameraContainer& rig : CameraContainers)
		if (rig.DetachFromParent)
			scenes.KeepAcrossLoads(rig.Camera->Object());
	scenes.KeepAcrossLoads(Lobby->Object());
	scenes.KeepAcrossLoads(SideView->Object());
	// Passes the blender's report on as the manager's own signal, so that listeners need not know
	// the blender.
	_activation = OutputBlendController->OnActivate.Subscribe(
		[this](const Ref<VirtualCamera>& now, const Ref<VirtualCamera>& before) { OnCameraActivate.Tell(now, before); });
}

// --- Which cameras there are

IThirdPersonCamera* AbstractCameraManager::FindRig(CameraType camera) const
{
	// If two entries have the same type, the first one wins.
	for (const ThirdPersonCameraContainer& rig : CameraContainers)
		if (rig.CameraType == camera)
			return rig.Camera.Get();
	return nullptr;
}

IThirdPersonCamera* AbstractCameraManager::PlayerCamera() const
{
	// Neither Lobby nor None is a view of play, so the Game rig answers for them.
	const bool isForPlay = _currentCamera != CameraType::Lobby && _currentCamera != CameraType::None;
	return GetCamera(isForPlay ? _currentCamera : CameraType::Game);
}

ILobbyCamera* AbstractCameraManager::LobbyCamera() const { return Lobby.Get(); }
Camera* AbstractCameraManager::MainCamera() const { return OutputBlendController ? &OutputBlendController->Output() : nullptr; }

SceneObject* AbstractCameraManager::FindTransform(CameraType camera) const
{
	// The side view and the lobby camera have fields of their own beside the list of rigs, so they
	// are looked up first.
	if (camera == CameraType::Camera2D)
		return &SideView->Transform();
	if (camera == CameraType::Lobby)
		return &Lobby->Object();
	const IThirdPersonCamera* rig = GetCamera(camera);
	return rig ? &rig->Transform() : nullptr;
}

// --- Switching

void AbstractCameraManager::HandOnPosition(CameraType from, CameraType to)
{
	const SceneObject* before = FindTransform(from);
	SceneObject* now = FindTransform(to);
	if (before && now)
		now->SetPosition(before->Position());
}

void AbstractCameraManager::Activate(CameraType camera)
{
	_currentCamera = camera;
	const IThirdPersonCamera* wanted = GetCamera(camera);
	// Comparing rigs instead of types keeps a shared rig on. If the type has no rig, all of them
	// go off.
	for (const ThirdPersonCameraContainer& rig : CameraContainers)
		rig.Camera->SetIsActive(rig.Camera.Get() == wanted);
	Lobby->Object().SetActive(camera == CameraType::Lobby);
}

// The rig of the current type stays on behind the view from the side.
void AbstractCameraManager::EnableCamera2D(bool isEnabled)
{
	if (isEnabled)
	{
		const IThirdPersonCamera* rig = GetCamera(_currentCamera);
		SideView->SetIsActive(true);
		SideView->Rotate(_currentCamera, rig ? rig->AxisRotations() : Vector2::Zero);
	}
	else
	{
		// The rig comes on before the side view goes off, so that the picture has a successor.
		Activate(_currentCamera);
		SideView->SetIsActive(false);
	}
}

// --- What the cameras follow

void AbstractCameraManager::SetTarget(Ref<SceneObject> target)
{
	_targetUnit = target;
	const std::vector<Ref<SceneObject>> targets{target};
	const auto follow = [&](AbstractCamera& rig) {
		rig.SetFollowTarget(target);
		rig.SetTargets(targets);
	};
	// Static is left out because it is placed by hand and must not be pulled towards the target.
	for (const ThirdPersonCameraContainer& rig : CameraContainers)
		if (rig.CameraType != CameraType::Static)
			follow(*rig.Camera);
	follow(*SideView);
}

void AbstractCameraManager::ResetCameraPosition(IThirdPersonCamera& camera)
{
	const Vector3 forward = Object().Forward();
	// The heading around the vertical axis in degrees: looking along -x gives Atan2(-1, 0) = -90,
	// which the end of the method turns into 270.
	const float heading = Atan2(forward.x, forward.z) * DegreesPerRadian;
	float height = camera.AxisRotations().y;
	const Ref<SceneObject> followed = camera.FollowedTraget();
	if (const FreeLookCamera* freeLook = camera.FreeLookCamera(); freeLook && followed)
	{
		camera.Transform().SetLocalRotation(Quaternion::Identity);
		const CameraOrbits& orbits = *freeLook->Orbits;
		const bool isItsPicture = OutputBlendController->Live() == freeLook && !OutputBlendController->IsBlending();
		if (!isItsPicture) // or else each reset would take its lag behind a rising hero for the player's wish
			height = MathUtilities::InverseLerp(orbits.Top.Height, orbits.Middle.Height, orbits.Bottom.Height,
				Object().Position().y - followed->Position().y);
		// Input left over from before could turn the axes away again from the values set next.
		camera.SetAxisRotationsInput(Vector2::Zero);
	}
	camera.SetAxisRotations({heading < 0 ? heading + 360 : heading, height});
	camera.Transform().SetPosition(Object().Position());
}

} // namespace rooftop
