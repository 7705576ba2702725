#pragma once

#include <string>

namespace rooftop {

struct LoginCompleteSignal {};

struct SceneLoadStartedSignal {};

struct SceneLoadFinishedSignal
{
	std::string SceneName;
};

struct TrySpawnEnvironmentSignal {};

// The player and the mission stand ready.
struct PrepareCameraSignal {};

} // namespace rooftop
