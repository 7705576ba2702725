/*
 * Widens the lobby camera's view with a timed blend and finds places for it by id. `Construct`
 * stores the manager and starts the blend, whose steps go through `SetFieldOfView`; disabling
 * stops it and puts the starting width back.
 */
#include "game/camera/lobby/LobbyCamera.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(LobbyCamera, Component, Camera)
DESCRIBE_DERIVED(LobbyCameraPosition, Component, Id)
DESCRIBE_DERIVED(LobbyCameraPositionController, Component, FieldOfViewStart, BlendDuration, FieldOfView, Curve,
	CameraPositions)

void LobbyCameraPositionController::Construct(ICameraManager& cameraManager)
{
	_cameraManager = &cameraManager;
	_cameraManager->SetLobbyTarget({});
	StartBlend();
}

void LobbyCameraPositionController::StartBlend()
{
	// Two blends at once would both write the field of view, so a running one ends first.
	_blend.Stop();
	_blend.Start(CoroutineExtention::StartLerp(BlendDuration, [this](float part) {
		// From 40 to 60, a curve value of 0.5 gives 50.
		SetFieldOfView(Lerp(FieldOfViewStart, FieldOfView, Curve.Evaluate(part)));
	}));
}

void LobbyCameraPositionController::SetFieldOfView(float fieldOfView) const
{
	if (ILobbyCamera* camera = _cameraManager->LobbyCamera())
		camera->SetFOV(fieldOfView);
}

SceneObject* LobbyCameraPositionController::GetCameraPosition(const SpawnPointId& id) const
{
	SceneObject* first = nullptr;
	// Empty entries are skipped, and of two with the same id the earlier one wins.
	for (const Ref<LobbyCameraPosition>& position : CameraPositions)
		if (position)
		{
			if (position->Id == id)
				return &position->Object();
			if (!first)
				first = &position->Object();
		}
	return first;
}

void LobbyCameraPositionController::WhenDisabled()
{
	_blend.Stop();
	SetFieldOfView(FieldOfViewStart);
}

} // namespace rooftop
