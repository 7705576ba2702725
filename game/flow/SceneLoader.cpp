#include "game/flow/SceneLoader.h"

#include "base/events/SignalBus.h"
#include "engine/scene/Scenes.h"
#include "game/signals/GameFlowSignals.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

Flow<> SceneLoader::Load(SceneId sceneId, bool reloadCurrentScene)
{
	Scenes& scenes = Scenes::Current();
	if (!reloadCurrentScene && scenes.Active().Name() == sceneId.View())
		co_return;

	_signals.Fire(SceneLoadStartedSignal{});
	TechFunnelLogger::WriteEventOnes("LoadScene.Begin");
	co_await scenes.Load(sceneId.View())->Loaded();
	TechFunnelLogger::WriteEventOnes("LoadScene.End");
	_signals.Fire(SceneLoadFinishedSignal{std::string(sceneId.View())});
}

} // namespace rooftop
