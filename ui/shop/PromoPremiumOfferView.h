/*
 * Declares a popup whose look comes from the offer: two roots receive content created at run time,
 * and the other members are fixed parts that are filled in or hidden.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/core/View.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

class LocalizedLabel;
class OfferLineView;

class PromoPremiumOfferView : public View<PromoPremiumOfferView, PromoPremiumOfferViewModel>
{
public:
	Ref<SceneObject> RootForVisual;
	Ref<Image> BackgroundImage;
	Ref<Image> TitleImage;
	Ref<LocalizedLabel> TitleText;
	Ref<SceneObject> RootForDescription;
	// The template that is copied for each line; it is const, so the copies are changed and not
	// the template.
	std::shared_ptr<const OfferLineView> DescriptionItem;
	Ref<Button> CloseButton;
	Ref<Label> PriceLabel;
	Ref<Button> BuyButton;
	Ref<SceneObject> ProcessingIndicator;
	Ref<SceneObject> DiscountWrapper;
	Ref<Label> DiscountLabel;
	Ref<Label> FullPriceLabel;

	// Reads the view model as it is at the call, so it has to run again when the offer changes.
	void SetupVisuals();
	void SetIsPurchaseProcessing(bool isProcessing);

	DESCRIBED(PromoPremiumOfferView)

protected:
	void OnBind() override;
};

} // namespace rooftop
