#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/ViewPart.h"
#include "ui/shop/ShopProductViewModels.h"

namespace rooftop {

class Button;
class CanvasGroup;
class Label;
class LayoutGroup;
class LocalizedLabel;
class ParticleSystem;
class ProcessingButtonView;
class OfferLineView;
class Rectangle;

// The card of a product. It stands for one product until the shop closes.
class AbstractShopSlot : public ViewPart
{
public:
	Ref<Image> Frame;
	Ref<Image> PriceRect;
	Ref<SceneObject> DiscountWrapper;
	Ref<rooftop::Label> DiscountText;
	Ref<rooftop::Label> OldPriceText;
	Ref<rooftop::Button> BuyButton;
	Ref<SceneObject> ProcessingIndicator;
	List<Ref<CanvasGroup>> PriceCanvasGroups = Empty;
	Ref<LocalizedLabel> Label;
	Ref<SceneObject> DescriptionRoot;
	Ref<LocalizedLabel> PriceLabel;
	Ref<LocalizedLabel> PriceInfo;

	void WhenDisabled() override;

	DESCRIBED(AbstractShopSlot)

protected:
	void Initialize(std::shared_ptr<AbstractShopProductViewModel> product);
	void IsProcessing(bool isProcessing);
	void UpdatePrice();
	void ShowPrice();
	void ShowPriceInfo();
	void ShowDiscount();
	void TryBuy();

	std::vector<Subscription> Disposables;

private:
	std::shared_ptr<AbstractShopProductViewModel> _product;
};

// The card of a product for a price or for an ad. After an ad it shows for a while when the product can be had again.
class RegularShopSlot : public AbstractShopSlot
{
public:
	Ref<LocalizedLabel> PromoText;
	Ref<SceneObject> Promo;
	Ref<Image> Background;
	Ref<Image> Preview;
	Ref<LocalizedLabel> Description;
	Ref<SceneObject> AdsRoot;
	Ref<rooftop::Button> AdsButton;
	Ref<SceneObject> AdsNotCollected;
	Ref<SceneObject> AdsCollected;
	Ref<rooftop::Label> AdsTimer;
	Color CollectedFrameColor;
	SpriteAssetId AdsTimerCollectedSprite;
	Ref<ProcessingButtonView> WatchAdProcessingButton;

	void Initialize(std::shared_ptr<RegularShopProductViewModel> product);
	void WhenDisabled() override;

	DESCRIBED(RegularShopSlot)

private:
	void ShowTexts();
	void UpdateAdsWrapper();

	std::shared_ptr<RegularShopProductViewModel> _product;
};

// The card of a product with a picture of its own and a list of what is in it.
class PremiumShopSlot : public AbstractShopSlot
{
public:
	Ref<SceneObject> PreviewRoot;
	std::shared_ptr<const OfferLineView> DescriptionItem;
	Ref<LayoutGroup> DescriptionLayoutGroup;
	Ref<Image> EdgeFirst;
	Ref<Image> EdgeSecond;
	Ref<ParticleSystem> VfxSideUp;
	Ref<ParticleSystem> VfxSides;

	void Initialize(std::shared_ptr<PremiumShopProductViewModel> product);
	void WhenDisabled() override;

	DESCRIBED(PremiumShopSlot)

private:
	void ShowDescriptions(const PremiumShopProductViewModel& product);

	std::vector<Ref<SceneObject>> _created;
};

} // namespace rooftop
