/*
 * Declares the factory that builds the shop's cards. It keeps no state besides references to its
 * services, so Create can be called in any order and for the same product again, and makes a new
 * card each time.
 */
#pragma once

#include <memory>

namespace rooftop {

class IAssetDatabase;
class IInAppPurchaseConfiguration;
class IOfferService;
class ShopProduct;
struct AbstractShopProductViewModel;
struct IPremiumShopProductVisualInfo;
struct IRegularShopProductVisualInfo;

// Makes the cards on which the shop shows its products.
class ShopProductViewModelFactory
{
public:
	// The three services must outlive the factory.
	ShopProductViewModelFactory(const IOfferService& offers, const IAssetDatabase& assets,
		const IInAppPurchaseConfiguration& purchases)
		: _offers(offers), _assets(assets), _purchases(purchases) {}

	// Throws NotImplementedException when the visual config is neither regular nor premium.
	std::shared_ptr<AbstractShopProductViewModel> Create(const ShopProduct& product) const;

private:
	// The flag changes only the card's Type.
	std::shared_ptr<AbstractShopProductViewModel> CreateRegular(const IRegularShopProductVisualInfo& look,
		bool forAd) const;
	std::shared_ptr<AbstractShopProductViewModel> CreatePremium(const IPremiumShopProductVisualInfo& look, int amount) const;

	const IOfferService& _offers;
	const IAssetDatabase& _assets;
	const IInAppPurchaseConfiguration& _purchases;
};

} // namespace rooftop
