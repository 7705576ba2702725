/*
 * Puts a picture into its image and fits shape and place to the picture's size.
 */
#include "ui/widgets/SkinPicture.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(SkinPicture, ViewPart, Image, AspectFitter)

void SkinPicture::Set(const SpriteAssetId& sprite)
{
	if (sprite.IsMissingOrEmpty())
		return;
	Image->Sprite = sprite;
	const Vector2 size = Image->PictureSize();
	// A picture of 300 by 600 gives a ratio of 0.5 and an x of 100.
	AspectFitter->AspectRatio = size.x / size.y;
	const Vector3& place = Image->Object().LocalPosition();
	Image->Object().SetLocalPosition({(size.y - size.x) / 3, place.y, place.z});
}

} // namespace rooftop
