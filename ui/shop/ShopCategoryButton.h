#pragma once

#include "base/maths/Color.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class Button;
class Image;
class LocalizedLabel;

// Leads to a category, and lights up while that is in view.
class ShopCategoryButton : public ViewPart
{
public:
	Color DefaultColor = {0.44921875f, 0.6875f, 0.96875f, 1};
	Color HighlightColor = {0.9843137f, 0.90234375f, 0.484375f, 1};
	Ref<LocalizedLabel> Label;
	Ref<Image> Icon;
	Ref<Image> BackHighlight;
	Ref<rooftop::Button> Button;

	void Build(const LocalizationId& name, const SpriteAssetId& icon);
	void Highlight(bool isInView);

	DESCRIBED(ShopCategoryButton)
};

} // namespace rooftop
