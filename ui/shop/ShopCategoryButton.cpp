/*
 * Fills a category button with its name and icon and switches it between its plain and its
 * highlighted look.
 */
#include "ui/shop/ShopCategoryButton.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/core/Shown.h"

namespace rooftop {

DESCRIBE_DERIVED(ShopCategoryButton, ViewPart, DefaultColor, HighlightColor, Label, Icon, BackHighlight, Button)

void ShopCategoryButton::Build(const LocalizationId& name, const SpriteAssetId& icon)
{
	Icon->Sprite = icon;
	Label->SetTerm(name);
	// A new button starts unlit; the popup lights the right one once it knows where the categories
	// stand.
	Highlight(false);
}

void ShopCategoryButton::Highlight(bool isInView)
{
	BackHighlight->Color = Icon->Color = isInView ? HighlightColor : DefaultColor;
	SetShown(BackHighlight, isInView);
}

} // namespace rooftop
