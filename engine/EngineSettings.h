#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct RendererData;

// What the game tells the engine about itself: the asset "Engine".
struct EngineSettings
{
	List<std::string> Layers = {"Default"}; // up to 32; objects and masks name them
	List<std::string> Areas = {"Nothing", "Walkable"}; // of navigation meshes, up to 16
	List<std::string> Scenes;               // by build index
	std::shared_ptr<const RendererData> Renderer;

	void Check();

	DESCRIBED(EngineSettings)
};

} // namespace rooftop
