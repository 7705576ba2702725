/*
 * Declares the mediator of the shop window. OnShow fills the window through ListProducts, which
 * sorts cards into categories and ties each to Buy or, by way of PrepareForAd, to WatchAd. The
 * cards are shared pointers, because the callbacks of purchases and ads may need them longer than
 * the window does.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "app/windows/shop/ShopProductViewModelFactory.h"
#include "ui/shop/ShopPopupViewModel.h"

namespace rooftop {

class Checkout;
class IAnalytics;
class IContentClaimController;
class IGameFeaturesConfiguration;
class IInventoryDecorator;
class IShopService;
class RewardedAdProcessingUiWrapper;
class ShopChest;

// The shop sells for real money, and gives what costs an ad. One of these products, the chest, must cool down before it can
// be had again.
class ShopPopupViewMediator final : public PausingWindowMediator<ShopPopupViewModel>
{
public:
	// The services are kept as references and must outlive the mediator, and with it the callbacks
	// that capture it.
	ShopPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IGameFeaturesConfiguration& features, const IShopService& shop, IOfferService& offers,
		const IAssetDatabase& assets, const ShopProductViewModelFactory& products, Checkout& checkout, ShopChest& chest,
		RewardedAdProcessingUiWrapper& ads, IContentClaimController& claims, IInventoryDecorator& wallet,
		IPauseService& pause, IAnalytics& analytics)
		: PausingWindowMediator("ShopPopupViewMediator"_window, windows, tracking, pause), _windows(tracking),
		  _features(features), _shop(shop), _offers(offers), _assets(assets), _products(products), _checkout(checkout),
		  _chest(chest), _ads(ads), _claims(claims), _wallet(wallet), _analytics(analytics) {}

protected:
	bool CanShow() override;
	void OnShow() override;

private:
	using AdProduct = std::shared_ptr<RegularShopProductViewModel>;

	// Clears the categories first, so it can run on each show without doubling the cards.
	void ListProducts();
	ShopCategoryViewModel& CategoryOf(const ShopProduct& product);
	void PrepareForAd(const AdProduct& product);
	void Buy(const std::shared_ptr<AbstractShopProductViewModel>& product);

	// Ends by itself when the wait is over; a chest that is ready leaves it at once.
	Flow<> CoolDown(AdProduct chest);

	void WatchAd(const AdProduct& product);
	void Give(const RegularShopProductViewModel& product);

	// The same object as the tracking given to the base class, kept here to ask for the name of
	// the previous view.
	const IViewNavigationTrackingService& _windows;
	const IGameFeaturesConfiguration& _features;
	const IShopService& _shop;
	IOfferService& _offers;
	const IAssetDatabase& _assets;
	const ShopProductViewModelFactory& _products;
	Checkout& _checkout;
	ShopChest& _chest;
	RewardedAdProcessingUiWrapper& _ads;
	IContentClaimController& _claims;
	IInventoryDecorator& _wallet;
	IAnalytics& _analytics;
	// One limit for all the cards with ads, so a tap on one also holds back the others. Zero lets
	// the first tap through.
	double _nextTap = 0; // on an ad, in real time
};

} // namespace rooftop
