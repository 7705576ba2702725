/*
 * Connects the offers for money to their view models. Clicks execute commands or open a page, and
 * while a purchase is processed an indicator replaces the text on the button. The hero offer also
 * feeds a running time to its picture's material, frame by frame.
 */
#include "ui/shop/PromoOfferViews.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/IDevice.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "ui/texts/LocalizeExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(PromoCharacterOfferView, ViewBase, CloseButton, HeroImage, PriceLabel, BuyButton, ProcessingIndicator,
	DiscountWrapper, DiscountLabel, FullPriceLabel)
DESCRIBE_DERIVED(PromoNoAdsOfferView, ViewBase, CloseButton, PriceLabel, BuyButton, ProcessingIndicator)
DESCRIBE_DERIVED(PremiumSubscriptionOfferView, ViewBase, CloseButton, SubscribeButton, PrivacyPolicyButton,
	TermOfUseButton, DailyCashText, DailyCashString, TryText, TryString, ProcessingIndicator, ButtonText)

void PromoCharacterOfferView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Close);
	OnClick(*BuyButton, ViewModel()->Buy);
}

void PromoCharacterOfferView::SetIsPurchaseProcessing(bool isProcessing)
{
	ProcessingIndicator->SetActive(isProcessing);
	// The price and the indicator swap places, so a running purchase shows no price.
	SetShown(PriceLabel, !isProcessing);
}

void PromoCharacterOfferView::Update()
{
	static const ShaderProperty shineTime("_ShineTime");
	// Written before the time is advanced, so the first frame after enabling gets 0. With frames
	// of 0.02 seconds the next ones get 0.02 and 0.04.
	HeroImage->OwnMaterial().Floats[shineTime] = _shineTime;
	// Unscaled, because scaled time would stand still in a paused game.
	_shineTime += FrameLoop::Current().Time().UnscaledDeltaTime();
}

void PromoNoAdsOfferView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Close);
	OnClick(*BuyButton, ViewModel()->Buy);
}

void PromoNoAdsOfferView::SetIsPurchaseProcessing(bool isProcessing)
{
	ProcessingIndicator->SetActive(isProcessing);
	SetShown(PriceLabel, !isProcessing);
}

void PremiumSubscriptionOfferView::OnBind()
{
	PremiumSubscriptionOfferViewModel& offer = *ViewModel();
	OnClick(*CloseButton, offer.Close);
	OnClick(*SubscribeButton, offer.Subscribe);
	// The lambda refers to the view model and reads the address at the click, so a value set after
	// binding counts. The view model must live as long as the click is bound.
	OnClick(*PrivacyPolicyButton, [&offer] { IDevice::Current().Open(offer.PrivacyPolicyUrl.Value()); });
	OnClick(*TermOfUseButton, [&offer] { IDevice::Current().Open(offer.TermOfUseUrl.Value()); });
}

void PremiumSubscriptionOfferView::SetDailyCashAmount(int amount)
{
	LocalizeExtensions::SetTermWithParams(*DailyCashText, DailyCashString, amount);
}

void PremiumSubscriptionOfferView::SetSubscriptionPrice(const std::string& price)
{
	// The price is empty until it is known; the label then keeps its text instead of showing a
	// sentence with a gap.
	if (!price.empty())
		LocalizeExtensions::SetTermWithParams(*TryText, TryString, price);
}

void PremiumSubscriptionOfferView::SetIsPurchaseProcessing(bool isProcessing)
{
	ProcessingIndicator->SetActive(isProcessing);
	// Hides just the text, so the button itself stays in place under the indicator.
	ButtonText->SetActive(!isProcessing);
}

} // namespace rooftop
