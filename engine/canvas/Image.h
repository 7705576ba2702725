#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector2.h"
#include "base/records/Map.h"
#include "engine/canvas/Graphic.h"

namespace rooftop {

struct Texture;

// How large the pictures of the content are, since nobody opens them here. The asset of this name tells.
struct PictureSizes
{
	Vector2 Default = {256, 256};
	Map<std::string, Vector2> ByEnding = Empty; // of the pictures' names

	DESCRIBED(PictureSizes)
};

// A picture, or a plain area where it has none.
class Image : public Graphic
{
public:
	SpriteAssetId Sprite;
	float FillAmount = 1;                              // how much of it is shown
	rooftop::Color SecondColor = {1, 1, 1, 1}; // the colour changes to this one from left to right

	void SetColors(const rooftop::Color& left, const rooftop::Color& right)
	{
		Color = left;
		SecondColor = right;
	}

	Vector2 PictureSize() const;

	// Makes it as large as its picture.
	void SetNativeSize();

	DESCRIBED(Image)
};

// Shows what a camera or a video draws.
class RawImage : public Graphic
{
public:
	std::shared_ptr<const rooftop::Texture> Texture;

	DESCRIBED(RawImage)
};

// A view's part takes its picture like this.
inline void Fill(Image& image, const SpriteAssetId& sprite) { image.Sprite = sprite; }
inline void Fill(Ref<Image>& image, const SpriteAssetId& sprite) { image->Sprite = sprite; }

} // namespace rooftop
