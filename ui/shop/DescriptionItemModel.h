#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/maths/Vector2.h"

namespace rooftop {

// One line of what an offer contains.
struct DescriptionItemModel
{
	SpriteAssetId Icon;
	LocalizationId LabelKey;
	Color BackgroundColor;
	Vector2 BackgroundSize;
	Vector2 IconSize;
	int Amount = 0; // of the resource that the offer brings, for a label that names it
};

} // namespace rooftop
