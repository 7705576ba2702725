#include "engine/canvas/Image.h"

#include "engine/assets/Assets.h"
#include "engine/canvas/Rectangle.h"
#include "engine/rendering/Texture.h"

namespace rooftop {

DESCRIBE_DERIVED(Image, Graphic, Sprite, FillAmount, SecondColor)
DESCRIBE_DERIVED(RawImage, Graphic, Texture)

void Image::SetNativeSize()
{
	auto picture = Assets::Current().Get<Texture>(Sprite.View());
	Area().SetWidth(static_cast<float>(picture->Width));
	Area().SetHeight(static_cast<float>(picture->Height));
}

} // namespace rooftop
