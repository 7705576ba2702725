/*
 * Lists the shop's products as cards under their categories and leads a tap on a card down one of
 * two paths. An ordinary card goes to the checkout, which hides the window through a callback. A
 * regular card whose product costs an ad goes through WatchAd, and the ad's callback ends in Give,
 * which buys the offer, hides the window and hands over the contents. The chest also gets a
 * countdown on its card, fed by ShopChest.
 */
#include "app/windows/shop/ShopPopupViewMediator.h"

#include "app/payments/Checkout.h"
#include "app/windows/shop/ShopChest.h"
#include "base/text/Format.h"
#include "base/time/Duration.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/interactions/IContentClaimController.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/info/IShopCategoryInfo.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/IShopService.h"
#include "metagame/rules/shop/ShopProduct.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

static constexpr double OpenCaseThrottleTimeout = 1; // seconds between two taps on ads

// This closes the whole shop, the products that cost an ad included.
bool ShopPopupViewMediator::CanShow() { return _features.Get().IsInAppPurchaseEnabled; }

void ShopPopupViewMediator::OnShow()
{
	WhileShown(Window.Back.Subscribe([this] { Window.Hide.Execute(); }));
	ListProducts();
	_wallet.Reset();
	WhileShown(_wallet.Cash().Subscribe([this](int cash) { Window.Cash.Set(cash); }));
	_analytics.ShopScreenOpened(_windows.PreviousViewName());
}

// An error in one product mustn't hide the others.
void ShopPopupViewMediator::ListProducts()
{
	Window.Categories.Clear();
	for (const ShopProduct& product : _shop.GetAllProducts())
		TryTo(Format("show {0} in the shop", product.OfferId()), [&] {
			// The category is made before the check for hidden offers, so it is listed even if all
			// its products are hidden.
			ShopCategoryViewModel& category = CategoryOf(product);
			// Leaves only the lambda; the loop goes on with the next product.
			if (_offers.NeedToHide(product.OfferId()))
				return;
			const std::shared_ptr<AbstractShopProductViewModel> card = _products.Create(product);
			// Only a regular card can take the path of the ad. The handlers hold their card
			// weakly, because the card itself owns TryBuy and a strong pointer there could keep it
			// alive through its own subscription.
			if (const auto regular = std::dynamic_pointer_cast<RegularShopProductViewModel>(card); regular && product.ForAd())
				PrepareForAd(regular);
			else
				WhileShown(card->TryBuy.Subscribe([this, asked = std::weak_ptr(card)](const OfferId&) { Buy(asked.lock()); }));
			category.Products.Add(card);
		});
}

// Finds the category by name or adds a new one. Window.Categories owns the result, so the
// reference is good until that list is cleared.
ShopCategoryViewModel& ShopPopupViewMediator::CategoryOf(const ShopProduct& product)
{
	const IShopCategoryInfo& info = product.CategoryInfo();
	for (const auto& category : Window.Categories)
		if (category->CategoryName == info.CategoryName)
			return *category;
	auto category = std::make_shared<ShopCategoryViewModel>();
	category->CategoryName = info.CategoryName;
	category->LocalizedCategoryNameKey = info.LocalizedCategoryNameKey;
	category->Icon = _assets.GetSprite(info.ButtonIconId);
	Window.Categories.Add(category);
	return *category;
}

void ShopPopupViewMediator::Buy(const std::shared_ptr<AbstractShopProductViewModel>& product)
{
	// The callback captures the product without using it. That keeps the card, and so its
	// IsPurchaseProcessing, alive for as long as the checkout holds the callback.
	_checkout.Buy(product->OfferId, product->IsPurchaseProcessing, [this, product] { Window.Hide.Execute(); });
}

void ShopPopupViewMediator::PrepareForAd(const AdProduct& product)
{
	WhileShown(product->TryBuy.Subscribe(
		[this, asked = std::weak_ptr(product)](const OfferId&) { WatchAd(asked.lock()); }));
	if (!_chest.Is(product->OfferId))
		return;
	// Replaces the preview that the factory took from the visual config.
	product->ContentPreview = _assets.GetSprite(SpriteAssetId("Shop_Ads_Chest"));
	product->ContentCollectedPreview = _assets.GetSprite(SpriteAssetId("Shop_Cash_Big"));
	// Exactly zero counts as ready, as it does in the loop of CoolDown.
	product->IsCollected = _chest.TimeLeft() > Duration();
	if (product->IsCollected)
		WhileShown(CoolDown(product));
}

// The chest is taken by value, so the coroutine keeps the card alive across its waits; a reference
// could dangle after the first one.
Flow<> ShopPopupViewMediator::CoolDown(AdProduct chest)
{
	// The time is asked anew on each turn and not counted down by one, so late frames don't add up
	// to an error.
	for (Duration left = _chest.TimeLeft(); left > Duration(); left = _chest.TimeLeft())
	{
		// With 4 minutes and 5 seconds left the card shows "4:05".
		chest->AdsTimer.Set(Format("{0}:{1:00}", left.Minutes(), left.Seconds())); // there is no room for hours
		co_await RealSeconds(1);
	}
	chest->IsCollected = false;
	chest->UpdateTimerWrapper.Execute();
}

void ShopPopupViewMediator::WatchAd(const AdProduct& product)
{
	const double now = FrameLoop::Current().Time().RealTime();
	// A tap at 10.0 sets _nextTap to 11.0; one at 10.4 is dropped without making the wait longer,
	// and one at 11.0 passes.
	if (now < _nextTap)
		return;
	_nextTap = now + OpenCaseThrottleTimeout;
	// The callback owns the card, so Give can still read its offer id after the list of cards is
	// gone.
	_ads.Watch({product, &product->WatchAdButton},
		_chest.Is(product->OfferId) ? RewardedPlacementName::StoreCase : RewardedPlacementName::ShopSkin,
		[this, product](const std::string&) { Give(*product); });
}

// The player gets the product even if he has left the shop before the ad came.
void ShopPopupViewMediator::Give(const RegularShopProductViewModel& product)
{
	// The purchase comes first: if it throws, the chest doesn't begin to cool down and the window
	// stays open.
	const Contents given = _offers.Buy(product.OfferId);
	if (_chest.Is(product.OfferId))
		_chest.CoolDown();
	Window.Hide.Execute();
	_claims.ClaimContent(given);
}

} // namespace rooftop
