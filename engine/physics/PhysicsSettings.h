#pragma once

#include "engine/scene/LayerMask.h"

namespace rooftop {

struct LayerPassage
{
	LayerMask Layers;
	LayerMask Through; // what these pass through

	DESCRIBED(LayerPassage)
};

// How the game's layers get along when it starts: the asset "Physics".
struct PhysicsSettings
{
	List<LayerPassage> Passages;

	DESCRIBED(PhysicsSettings)
};

} // namespace rooftop
