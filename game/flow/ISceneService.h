#pragma once

#include "base/ids/SceneId.h"

namespace rooftop {

class ISceneService
{
public:
	virtual ~ISceneService() = default;

	virtual SceneId CurrentMissionSceneId() const = 0; // where the next mission is played
};

} // namespace rooftop
