/*
 * Replaces the loaded scenes with one that suits the phone, and tells the signal bus before and
 * after. An early return tells neither signal, so listeners mustn't wait for a finish that had no
 * start.
 */
#include "game/flow/SceneLoader.h"

#include "base/events/SignalBus.h"
#include "engine/scene/Scenes.h"
#include "game/core/IPerformanceService.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/core/QualityLevel.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

Flow<> SceneLoader::Load(SceneId sceneId, bool reloadCurrentScene)
{
	Scenes& scenes = Scenes::Current();
	if (!reloadCurrentScene && scenes.Active().Name() == sceneId.View())
		co_return;

	_signals.Tell(SceneLoadStartedSignal{});
	TechFunnelLogger::WriteEventOnes("LoadScene.Begin");
	co_await scenes.Load(FindLighterScene(sceneId).View())->Loaded();
	TechFunnelLogger::WriteEventOnes("LoadScene.End");
	// Carries the name that was asked for, even if a lighter scene has loaded, so listeners can
	// compare it with the ids they know.
	_signals.Tell(SceneLoadFinishedSignal{std::string(sceneId.View())});
}

// Weak phones load a lighter scene instead, of which nobody else knows.
SceneId SceneLoader::FindLighterScene(const SceneId& sceneId) const
{
	if (!_quality.IsLowQualitySceneFallbackEnabled() || _performance.CurrentQualityLevel() != QualityLevel::Low)
		return sceneId;
	return _quality.TryGetLowQualitySceneFallback(sceneId).value_or(sceneId);
}

} // namespace rooftop
