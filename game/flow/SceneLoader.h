#pragma once

#include "base/ids/SceneId.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class IPerformanceService;
class IQualitySettingsConfiguration;
class SignalBus;

// Chooses the scene for this phone and replaces the old one. `SceneLoad` is one scene that the engine loads.
class SceneLoader
{
public:
	SceneLoader(SignalBus& signals, const IQualitySettingsConfiguration& quality, const IPerformanceService& performance)
		: _signals(signals), _quality(quality), _performance(performance) {}

	// Replaces the loaded scenes. Does nothing if this one is there already, unless it shall be loaded anew.
	Flow<> Load(SceneId sceneId, bool reloadCurrentScene = false);

private:
	SceneId FindLighterScene(const SceneId& sceneId) const;

	SignalBus& _signals;
	const IQualitySettingsConfiguration& _quality;
	const IPerformanceService& _performance;
};

} // namespace rooftop
