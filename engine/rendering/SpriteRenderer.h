#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "engine/rendering/Renderer.h"

namespace rooftop {

// A flat picture in the world.
class SpriteRenderer : public Renderer
{
public:
	SpriteAssetId Sprite;
	rooftop::Color Color = {1, 1, 1, 1};

	DESCRIBED(SpriteRenderer)
};

} // namespace rooftop
