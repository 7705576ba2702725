/*
 * Declares the scene loader that takes requests at any time but runs one loading flow at most. The
 * wanted scene is how Load and the running flow talk to each other.
 */
#pragma once

#include "base/ids/SceneId.h"
#include "engine/flow/Flows.h"
#include "game/flow/ISceneLoadService.h"

namespace rooftop {

class IEnvironmentCleanupService;
class IUINavigator;
class SceneLoader;
class SignalBus;

class SceneLoadService final : public ISceneLoadService
{
public:
	SceneLoadService(SceneLoader& loader, SignalBus& signals, IUINavigator& navigator, IEnvironmentCleanupService& cleanup)
		: _loader(loader), _signals(signals), _navigator(navigator), _cleanup(cleanup) {}

	bool IsSceneLoading() const override { return _loading.IsPending(); }
	void Load(const SceneId& sceneId) override;

private:
	Flow<> LoadWhatIsWanted();

	SceneLoader& _loader;
	SignalBus& _signals;
	IUINavigator& _navigator;
	IEnvironmentCleanupService& _cleanup;
	// Missing when no request waits, which is what ends the flow.
	SceneId _wanted;
	Task<> _loading;
	Flows _flows;
};

} // namespace rooftop
