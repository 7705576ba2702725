#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class AspectFitter;
class Image;

// A hero in his suit, in the shape of the picture.
class SkinPicture : public ViewPart
{
public:
	Ref<rooftop::Image> Image;
	Ref<rooftop::AspectFitter> AspectFitter;

	// A missing picture leaves the one before.
	void Set(const SpriteAssetId& sprite);

	DESCRIBED(SkinPicture)
};

inline void Fill(Ref<SkinPicture>& picture, const SpriteAssetId& sprite) { picture->Set(sprite); }

} // namespace rooftop
