/*
 * Switches cameras where each type may have its own rig. A switch first gives the Game rig fresh
 * orbits, or resets it on the way to the lobby, then hands on view and position and activates the
 * new rig. Activation comes last because it overwrites `_currentCamera`, which both hand-overs
 * need.
 */
#include "game/camera/manager/CameraManager.h"

#include "base/container/Container.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/ThirdPersonCameraConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(CameraManager, AbstractCameraManager, TransitionsAllowedSetAxisRotations)

void CameraManager::SetCamera(CameraType next)
{
	if (next == _currentCamera)
		return;
	if (IThirdPersonCamera* game = GetCamera(CameraType::Game))
	{
		if (next == CameraType::Lobby)
			game->Reset();
		else
			game->SetConfig(std::make_shared<CameraOrbits>(_config->Orbits()));
	}
	HandOnView(next);
	HandOnPosition(_currentCamera, next);
	Activate(next);
}

void CameraManager::HandOnView(CameraType next)
{
	// Permission goes one way: if Game lists Battle, Battle takes over Game's direction, but Game
	// takes over Battle's only if Battle lists Game.
	const List<CameraType>* allowed = TransitionsAllowedSetAxisRotations.Find(_currentCamera);
	if (!allowed || std::ranges::find(*allowed, next) == allowed->end())
		return;
	const IThirdPersonCamera* from = GetCamera(_currentCamera);
	IThirdPersonCamera* to = GetCamera(next);
	if (from && to)
		to->SetAxisRotations(from->AxisRotations());
}

} // namespace rooftop
