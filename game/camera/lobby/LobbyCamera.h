#pragma once

#include "engine/flow/Flows.h"
#include "engine/cameras/VirtualCamera.h"
#include "base/maths/Curve.h"
#include "game/camera/ICamera.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class ICameraManager;

// Shows the screens around the hero. Their scene places it.
class LobbyCamera final : public Component, public ILobbyCamera
{
public:
	Ref<VirtualCamera> Camera;

	float FOV() const override { return Camera->FieldOfView; }
	void SetFOV(float fov) override { Camera->FieldOfView = fov; }

	DESCRIBED(LobbyCamera)
};

// A place in such a scene from which something is shown.
class LobbyCameraPosition final : public Component
{
public:
	SpawnPointId Id = SpawnPointId("");

	DESCRIBED(LobbyCameraPosition)
};

// Opens the picture when the player comes into such a scene.
class LobbyCameraPositionController final : public Component
{
public:
	float FieldOfViewStart = 40; // degrees
	float BlendDuration = 2;     // seconds
	float FieldOfView = 60;
	rooftop::Curve Curve;        // of the way between the two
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
