#pragma once

namespace rooftop {

// What the picture may cost.
struct GraphicsSettings
{
	static GraphicsSettings& Current();

	int Preset = 0;       // the engine's own level, which stands for many small settings
	float LodBias = 1;    // more keeps the details of distant things longer
	int MaximumLod = 0;   // levels of detail before this one are never shown
	int TextureLimit = 0; // halves the size of all textures so often
};

} // namespace rooftop
