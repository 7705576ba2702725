#pragma once

#include "base/ids/SceneId.h"

namespace rooftop {

// Where the player is and goes.
class ISceneService
{
public:
	virtual ~ISceneService() = default;

	virtual SceneId CurrentSceneId() const = 0;        // missing until the first one has loaded
	virtual SceneId CurrentMissionSceneId() const = 0; // where the next mission is played
};

} // namespace rooftop
