/*
 * Loads the mission's scene in a coroutine, moves the loading bar to 0.9 and enters the login
 * step.
 */
#include "app/boot/LoadLevelState.h"

#include "app/boot/LoadingProgress.h"
#include "app/boot/LoginGameState.h"
#include "game/flow/ISceneService.h"
#include "game/flow/SceneLoader.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

Flow<> LoadLevelState::LoadLevel()
{
	TechFunnelLogger::WriteEvent("LoadLevelState.Enter");
	// The bar and the successor wait for the scene; if the load throws, neither line below runs.
	co_await _sceneLoader.Load(_sceneService.CurrentMissionSceneId());
	ShowLoadingProgress(_windowProvider, 0.9f);
	_stateMachine.Enter<LoginGameState>();
}

void LoadLevelState::Exit()
{
	TechFunnelLogger::WriteEvent("LoadLevelState.Exit");
}

} // namespace rooftop
