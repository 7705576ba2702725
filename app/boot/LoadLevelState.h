/*
 * A step of the start whose work is a coroutine, so Enter can return while the scene is still
 * loading and the state stays active until LoadLevel enters the successor.
 */
#pragma once

#include "app/boot/AbstractGameState.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class ISceneService;
class IWindowProvider;
class SceneLoader;

// Loads the scene of the current mission.
class LoadLevelState final : public AbstractGameState
{
public:
	LoadLevelState(GameStateMachine& stateMachine, SceneLoader& sceneLoader, ISceneService& sceneService,
		IWindowProvider& windowProvider)
		: AbstractGameState(stateMachine), _sceneLoader(sceneLoader), _sceneService(sceneService),
		  _windowProvider(windowProvider) {}

	void Enter() override { _flows.Start(LoadLevel()); }
	void Exit() override;

private:
	Flow<> LoadLevel();

	SceneLoader& _sceneLoader;
	ISceneService& _sceneService;
	IWindowProvider& _windowProvider;
	// LoadLevel uses the references above after its wait, so the state must still exist when the
	// flow resumes.
	Flows _flows;
};

} // namespace rooftop
