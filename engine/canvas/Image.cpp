/*
 * Sizes an image by a table of picture sizes, looked up by the ending of its sprite's name.
 */
#include "engine/canvas/Image.h"

#include "engine/assets/Assets.h"
#include "engine/canvas/Rectangle.h"
#include "engine/rendering/Texture.h"

namespace rooftop {

DESCRIBE(PictureSizes, Default, ByEnding)
DESCRIBE_DERIVED(Image, Graphic, Sprite, FillAmount, SecondColor)
DESCRIBE_DERIVED(RawImage, Graphic, Texture)

void Image::SetNativeSize()
{
	const Vector2 size = PictureSize();
	Area().SetWidth(size.x);
	Area().SetHeight(size.y);
}

Vector2 Image::PictureSize() const
{
	const auto sizes = Assets::Current().Find<PictureSizes>("PictureSizes");
	if (!sizes)
		return PictureSizes().Default;
	// The first ending that fits wins, in the map's order; a name that fits none gets the table's
	// own Default.
	for (const auto& [ending, size] : sizes->ByEnding)
		if (Sprite.View().ends_with(ending))
			return size;
	return sizes->Default;
}

} // namespace rooftop
