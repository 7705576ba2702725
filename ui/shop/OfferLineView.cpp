/*
 * Builds the lines that tell what an offer contains. CreateAll copies a template line under a
 * parent for each item, and SetVisual then fills the copy with the item's icon, text, colour and
 * sizes.
 */
#include "ui/shop/OfferLineView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/localisation/LocalizedString.h"
#include "engine/scene/Scenes.h"
#include "ui/texts/LocalizeExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(OfferLineView, ViewPart, Icon, Label, Background)

void OfferLineView::SetVisual(const DescriptionItemModel& item)
{
	Icon->Sprite = item.Icon;
	// The amount is passed for every item; it shows where the term has a place for it.
	LocalizeExtensions::SetTermWithParams(*Label, LocalizedString(item.LabelKey), item.Amount);
	Background->Color = item.BackgroundColor;
	Object().Find<Rectangle>()->SetSizeDelta(item.BackgroundSize);
	// The label takes the height of the background, so the two stay aligned when an item sets
	// another size.
	Label->Object().Find<Rectangle>()->SetHeight(item.BackgroundSize.y);
	Icon->Area().SetSizeDelta(item.IconSize);
}

// The lines come in the order of the items, and no items give an empty result. Lines already under
// the parent stay, so a caller that refills it has to clear it first.
std::vector<Ref<SceneObject>> OfferLineView::CreateAll(const OfferLineView& original,
	const std::vector<DescriptionItemModel>& items, SceneObject& parent)
{
	std::vector<Ref<SceneObject>> lines;
	for (const DescriptionItemModel& item : items)
	{
		SceneObject& line = Scenes::Current().Instantiate(original.Object(), {.Parent = &parent});
		line.Find<OfferLineView>()->SetVisual(item);
		lines.push_back(line);
	}
	return lines;
}

} // namespace rooftop
