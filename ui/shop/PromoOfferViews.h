/*
 * Declares three offers that share one pattern: a close button, a button that buys, and an
 * indicator that stands in for the button's text during a purchase. State arrives through setters
 * or directly in the paired members, and the views decide nothing about the purchase themselves.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"

// Offers for money. Their buttons only tell the view model.

namespace rooftop {

class LocalizedLabel;

// The price, the discount and the picture are paired with members by the view model; just the
// purchase state needs a setter, since it changes two objects.
class PromoCharacterOfferView : public View<PromoCharacterOfferView, PromoCharacterOfferViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<Image> HeroImage;         // its material knows "_ShineTime"
	Ref<Label> PriceLabel;
	Ref<Button> BuyButton;
	Ref<SceneObject> ProcessingIndicator;
	// Follows HasDiscount.
	Ref<SceneObject> DiscountWrapper;
	Ref<Label> DiscountLabel;
	Ref<Label> FullPriceLabel;

	void SetIsPurchaseProcessing(bool isProcessing);

	// Starts the shine from the beginning each time the offer appears.
	void WhenEnabled() override { _shineTime = 0; }
	void Update() override;

	DESCRIBED(PromoCharacterOfferView)

protected:
	void OnBind() override;

private:
	float _shineTime = 0;         // of real time, since the game is paused
};

class PromoNoAdsOfferView : public View<PromoNoAdsOfferView, PromoNoAdsOfferViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<Label> PriceLabel;
	Ref<Button> BuyButton;
	Ref<SceneObject> ProcessingIndicator;

	void SetIsPurchaseProcessing(bool isProcessing);

	DESCRIBED(PromoNoAdsOfferView)

protected:
	void OnBind() override;
};

// Besides buying, it opens the privacy policy and the terms of use on the device, without a
// command of the view model.
class PremiumSubscriptionOfferView : public View<PremiumSubscriptionOfferView, PremiumSubscriptionOfferViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<Button> SubscribeButton;
	Ref<Button> PrivacyPolicyButton;
	Ref<Button> TermOfUseButton;
	Ref<LocalizedLabel> DailyCashText;
	LocalizedString DailyCashString;   // takes the amount
	// Keeps its former text until a price is known.
	Ref<LocalizedLabel> TryText;
	LocalizedString TryString;         // takes the price
	Ref<SceneObject> ProcessingIndicator;
	// Hidden while ProcessingIndicator is active.
	Ref<SceneObject> ButtonText;

	void SetDailyCashAmount(int amount);
	void SetSubscriptionPrice(const std::string& price);
	void SetIsPurchaseProcessing(bool isProcessing);

	DESCRIBED(PremiumSubscriptionOfferView)

protected:
	void OnBind() override;
};

} // namespace rooftop
