#pragma once

#include "engine/flow/Flows.h"
#include "engine/cameras/VirtualCamera.h"
#include "base/maths/Curve.h"
#include "game/camera/ICamera.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class ICameraManager;

// The camera of the lobby, behind the screens outside of play. The lobby's scene places it.
class LobbyCamera final : public Component, public ILobbyCamera
{
public:
	Ref<VirtualCamera> Camera;

	float FOV() const override { return Camera->FieldOfView; }
	void SetFOV(float fov) override { Camera->FieldOfView = fov; }

	DESCRIBED(LobbyCamera)
};

// A place in the lobby's scene from which the camera shows something.
class LobbyCameraPosition final : public Component
{
public:
	SpawnPointId Id = SpawnPointId("");

	DESCRIBED(LobbyCameraPosition)
};

// Widens the view when the player comes into the lobby.
class LobbyCameraPositionController final : public Component
{
public:
	float FieldOfViewStart = 40; // degrees
	float BlendDuration = 2;     // seconds
	float FieldOfView = 60;
	rooftop::Curve Curve;        // the way from one field of view to the other
	List<Ref<LobbyCameraPosition>> CameraPositions = Empty;

	void Construct(ICameraManager& cameraManager);
	void StartBlend();

	// The first one if there is none of that id; null if there are none at all.
	SceneObject* GetCameraPosition(const SpawnPointId& id) const;

	void WhenDisabled() override;

	DESCRIBED(LobbyCameraPositionController)

private:
	void SetFieldOfView(float fieldOfView) const;

	ICameraManager* _cameraManager = nullptr;
	rooftop::Flows _blend{*this};
};

} // namespace rooftop
