/*
 * Dresses one popup for different offers. SetupVisuals takes the sprites, the title, the lines and
 * a whole visual object from the view model, replacing what an earlier offer left; the buttons and
 * the purchase state work apart from that.
 */
#include "ui/shop/PromoPremiumOfferView.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/Scenes.h"
#include "ui/shop/OfferLineView.h"

namespace rooftop {

DESCRIBE_DERIVED(PromoPremiumOfferView, ViewBase, RootForVisual, BackgroundImage, TitleImage, TitleText,
	RootForDescription, DescriptionItem, CloseButton, PriceLabel, BuyButton, ProcessingIndicator, DiscountWrapper,
	DiscountLabel, FullPriceLabel)

void PromoPremiumOfferView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Close);
	OnClick(*BuyButton, ViewModel()->Buy);
}

void PromoPremiumOfferView::SetIsPurchaseProcessing(bool isProcessing)
{
	ProcessingIndicator->SetActive(isProcessing);
	SetShown(PriceLabel, !isProcessing);
}

void PromoPremiumOfferView::SetupVisuals()
{
	const PromoPremiumOfferViewModel& offer = *ViewModel();
	// Without a template nothing is touched, so the popup keeps the look it had.
	if (!offer.OfferVisualTemplate)
		return;
	BackgroundImage->Sprite = offer.BackgroundSprite;
	// An offer may have no title picture; the image is then hidden, while the title text is set
	// either way.
	SetShown(TitleImage, !offer.TitleSprite.IsMissingOrEmpty());
	TitleImage->Sprite = offer.TitleSprite;
	TitleText->SetTerm(offer.LocalizedTitleKey);
	TitleText->Object().Find<Label>()->Color = offer.TitleColor;
	// Both roots are emptied first, or a second setup would add its lines and visual to those of
	// the first.
	for (const Ref<SceneObject>& root : {RootForDescription, RootForVisual})
		for (SceneObject& former : root->Children())
			former.Destroy();
	OfferLineView::CreateAll(*DescriptionItem, offer.DescriptionItems, *RootForDescription);
	Scenes::Current().Instantiate(*offer.OfferVisualTemplate, {.Parent = RootForVisual.Get()});
}

} // namespace rooftop
