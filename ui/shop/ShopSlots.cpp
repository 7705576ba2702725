/*
 * Fills the cards of shop products and passes presses on their buttons to the view model. The
 * Initialize of a derived slot runs that of AbstractShopSlot, which sets the shared look and
 * subscribes to the processing state and the cost, before it adds its own texts, pictures and
 * button listeners. The buy and ad buttons both end in TryBuy. WhenDisabled takes listeners,
 * subscriptions and created objects away, so a card that was disabled needs Initialize again
 * before it reacts.
 */
#include "ui/shop/ShopSlots.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/Scenes.h"
#include "ui/core/Shown.h"
#include "ui/shop/OfferLineView.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractShopSlot, ViewPart, Frame, PriceRect, (DiscountWrapper, Optional), (DiscountText, Optional),
	(OldPriceText, Optional), BuyButton, ProcessingIndicator, PriceCanvasGroups, Label, (DescriptionRoot, Optional),
	PriceLabel, PriceInfo)
DESCRIBE_DERIVED(RegularShopSlot, AbstractShopSlot, (PromoText, Optional), (Promo, Optional), Background, Preview,
	(Description, Optional), AdsRoot, (AdsButton, Optional), AdsNotCollected, AdsCollected, AdsTimer, CollectedFrameColor,
	AdsTimerCollectedSprite, WatchAdProcessingButton)
DESCRIBE_DERIVED(PremiumShopSlot, AbstractShopSlot, PreviewRoot, DescriptionItem, DescriptionLayoutGroup, EdgeFirst,
	EdgeSecond, VfxSideUp, VfxSides)

void AbstractShopSlot::Initialize(std::shared_ptr<AbstractShopProductViewModel> product)
{
	_product = std::move(product);
	Frame->Color = _product->FrameColor;
	PriceRect->Sprite = _product->PriceButtonSprite;
	// Both handlers hold a bare this, so the subscriptions are kept in Disposables for
	// WhenDisabled to end.
	Disposables.push_back(_product->IsPurchaseProcessing.Subscribe([this](bool is) { IsProcessing(is); }));
	Disposables.push_back(_product->Cost.Subscribe([this] { UpdatePrice(); }));
}

void AbstractShopSlot::WhenDisabled()
{
	BuyButton->RemoveAllListeners();
	Disposables.clear();
}

void AbstractShopSlot::IsProcessing(bool isProcessing)
{
	ProcessingIndicator->SetActive(isProcessing);
	// The price is made transparent rather than switched off, so its objects stay active behind
	// the indicator.
	for (const Ref<CanvasGroup>& group : PriceCanvasGroups)
		group->Opacity = isProcessing ? 0 : 1;
}

void AbstractShopSlot::UpdatePrice()
{
	// An empty cost isn't known yet, and the label then keeps its present text.
	if (!_product->Cost.Value().empty())
		ShowPrice();
}

void AbstractShopSlot::ShowPrice()
{
	LocalizeExtensions::SetTermWithParams(
		*PriceLabel, LocalizedString(_product->LocalizedPriceKey), _product->Cost.Value());
}

void AbstractShopSlot::ShowPriceInfo()
{
	if (_product->LocalizedPriceInfoKey.IsMissingOrEmpty())
		return;
	SetShown(PriceInfo, true);
	LocalizeExtensions::SetTermWithParams(*PriceInfo, LocalizedString(_product->LocalizedPriceInfoKey),
		_product->Cost.Value());
}

void AbstractShopSlot::ShowDiscount()
{
	// Not every template has a place for a discount; one that lacks any of the three parts shows
	// none.
	if (!DiscountWrapper || !DiscountText || !OldPriceText)
		return;
	DiscountWrapper->SetActive(_product->HasDiscount);
	DiscountText->Text = _product->Discount;
	OldPriceText->Text = _product->FullPrice;
}

void AbstractShopSlot::TryBuy() { _product->TryBuy.Execute(_product->OfferId); }

void RegularShopSlot::Initialize(std::shared_ptr<RegularShopProductViewModel> product)
{
	// Kept here in its full type as well, since the base class has a private _product of the
	// abstract type.
	_product = std::move(product);
	AbstractShopSlot::Initialize(_product);
	Disposables.push_back(_product->UpdateTimerWrapper.Subscribe([this] { UpdateAdsWrapper(); }));
	if (!_product->BackgroundSprite.IsMissingOrEmpty())
		Background->Sprite = _product->BackgroundSprite;
	Preview->Sprite = _product->ContentPreview;
	Preview->SetNativeSize();
	ShowTexts();
	// A product for an ad is had through AdsButton, so BuyButton is shown and wired just for the
	// other type.
	SetShown(BuyButton, _product->Type != ShopProductType::Ads);
	if (_product->Type != ShopProductType::Ads)
		BuyButton->AddListener([this] { TryBuy(); });
	else
	{
		UpdateAdsWrapper();
		AdsButton->AddListener([this] { TryBuy(); });
		// This pointer leads to the button model inside the product but shares ownership of the
		// whole product, which therefore lives as long as the pointer is held.
		WatchAdProcessingButton->Bind(std::shared_ptr<ProcessingButtonViewModel>(_product, &_product->WatchAdButton));
	}
	if (!_product->Cost.Value().empty())
		ShowPriceInfo();
	ShowDiscount();
}

void RegularShopSlot::ShowTexts()
{
	if (!_product->LocalizedLabelKey.IsMissingOrEmpty())
		Label->SetTerm(_product->LocalizedLabelKey);
	const bool isDescribed = !_product->LocalizedOfferDescriptionKey.IsMissingOrEmpty();
	if (isDescribed)
		LocalizeExtensions::SetTermWithParams(*Description, LocalizedString(_product->LocalizedOfferDescriptionKey),
			_product->ResourceAmount);
	else if (DescriptionRoot)
		DescriptionRoot->SetActive(false);
	if (!Promo || _product->LocalizedStickyNoteKey.IsMissingOrEmpty())
		return;
	Promo->SetActive(true);
	PromoText->SetTerm(_product->LocalizedStickyNoteKey);
}

void RegularShopSlot::UpdateAdsWrapper()
{
	// The handler is subscribed for every product, but only those for ads have this look.
	if (_product->Type != ShopProductType::Ads)
		return;
	const bool isCollected = _product->IsCollected;
	AdsRoot->SetActive(true);
	Background->Sprite = isCollected ? AdsTimerCollectedSprite : _product->BackgroundSprite;
	SetShown(Label, !isCollected);
	Preview->Sprite = isCollected ? _product->ContentCollectedPreview : _product->ContentPreview;
	// The size comes from the sprite, so this has to follow the change of it.
	Preview->SetNativeSize();
	Frame->Color = isCollected ? CollectedFrameColor : _product->FrameColor;
	AdsCollected->SetActive(isCollected);
	AdsNotCollected->SetActive(!isCollected);
	if (isCollected)
		Disposables.push_back(_product->AdsTimer.Subscribe([this](const std::string& left) { AdsTimer->Text = left; }));
}

void RegularShopSlot::WhenDisabled()
{
	AbstractShopSlot::WhenDisabled();
	if (AdsButton)
		AdsButton->RemoveAllListeners();
	WatchAdProcessingButton->Unbind();
}

void PremiumShopSlot::Initialize(std::shared_ptr<PremiumShopProductViewModel> product)
{
	AbstractShopSlot::Initialize(product);
	if (product->Preview)
		_created.push_back(Scenes::Current().Instantiate(*product->Preview, {.Parent = PreviewRoot.Get()}));
	SetShown(Label, !product->LocalizedLabelKey.IsMissingOrEmpty());
	Label->SetTerm(product->LocalizedLabelKey);
	// Unlike UpdatePrice, this doesn't wait for a cost, so the parameter may still be empty here.
	ShowPrice();
	ShowPriceInfo();
	ShowDiscount();
	EdgeFirst->Color = product->EdgeColorFirst;
	EdgeSecond->Color = product->EdgeColorSecond;
	VfxSideUp->StartColor = {product->VfxSideUpColorStart, product->VfxSideUpColorEnd};
	VfxSides->StartColor = {product->VfxSidesColorStart, product->VfxSidesColorEnd};
	ShowDescriptions(*product);
	BuyButton->AddListener([this] { TryBuy(); });
}

// The list grows away from the edge that it stands at.
void PremiumShopSlot::ShowDescriptions(const PremiumShopProductViewModel& product)
{
	DescriptionRoot->SetActive(!product.OfferDescriptions.empty());
	if (product.OfferDescriptions.empty())
		return;
	DescriptionLayoutGroup->ChildAlignment = product.DescriptionKeysAnchor;
	// Three anchors share a row: values 0 to 2 give row 0 and a pivot height of 1, 3 to 5 give
	// 0.5, and 6 to 8 give 0.
	const int row = static_cast<int>(product.DescriptionKeysAnchor) / 3;
	Rectangle& list = *DescriptionLayoutGroup->Object().Find<Rectangle>();
	const Vector2 pivot{1, 1 - static_cast<float>(row) / 2};
	// Taken before SetPivot replaces the old pivot. Going from (0.5, 0.5) to (1, 1) with a size of
	// 200 by 100 gives a way of (0.5, 0.5), and the position moves by (100, 50) to make up for it.
	const Vector2 way = pivot - list.Pivot;
	list.SetPivot(pivot);
	list.SetPosition(list.Position() + Vector2{way.x * list.SizeDelta.x, way.y * list.SizeDelta.y}); // stays where it is
	for (Ref<SceneObject>& line : OfferLineView::CreateAll(*DescriptionItem, product.OfferDescriptions,
			 DescriptionLayoutGroup->Object()))
		_created.push_back(std::move(line));
}

void PremiumShopSlot::WhenDisabled()
{
	AbstractShopSlot::WhenDisabled();
	// Without this, the next Initialize would add its preview and lines to the old ones.
	for (const Ref<SceneObject>& created : std::exchange(_created, {}))
		if (created)
			created->Destroy();
}

} // namespace rooftop
