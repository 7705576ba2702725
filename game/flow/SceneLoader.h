#pragma once

#include "base/ids/SceneId.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class SignalBus;

class SceneLoader
{
public:
	explicit SceneLoader(SignalBus& signals) : _signals(signals) {}

	// Replaces the loaded scenes. Does nothing if this one is there already, unless it shall be loaded anew.
	Flow<> Load(SceneId sceneId, bool reloadCurrentScene = false);

private:
	SignalBus& _signals;
};

} // namespace rooftop
