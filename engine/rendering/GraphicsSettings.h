#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How the phone is told to draw.
enum class GraphicsApi
{
	OpenGl,
	Vulkan,
	Metal,
};

// What the picture may cost.
struct GraphicsSettings
{
	static GraphicsSettings& Current();

	GraphicsApi Api = GraphicsApi::Vulkan;
	int Preset = 0;       // the engine's own level, which stands for many small settings
	float LodBias = 1;    // more keeps the details of distant things longer
	int MaximumLod = 0;   // levels of detail before this one are never shown
	int TextureLimit = 0; // halves the size of all textures so often
};

ENUM(GraphicsApi, OpenGl, Vulkan, Metal)

} // namespace rooftop
