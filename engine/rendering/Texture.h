#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A picture by its name in the content; its pixels are none of the game's business.
struct Texture
{
	int Width = 0;
	int Height = 0;

	DESCRIBED(Texture)
};

// A picture that cameras draw while the game runs.
struct RenderTexture : Texture
{
	int DepthBits = 16;
	bool IsReleased = false; // its memory is given back

	RenderTexture(int width, int height) : Texture{width, height} {}
};

} // namespace rooftop
