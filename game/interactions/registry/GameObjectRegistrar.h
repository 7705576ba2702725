#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class IGameObjectRegistry;

// Its object is found by the tag, through `IGameObjectRegistry`.
class GameObjectRegistrar : public Component
{
public:
	std::string GameObjectTag;

	void Construct(IGameObjectRegistry& registry);

	DESCRIBED(GameObjectRegistrar)
};

} // namespace rooftop
