#pragma once

#include "app/windows/WindowPart.h"
#include "ui/battle/BattleScreenViewModel.h"

namespace rooftop {

class IOfferService;
class IPopupProvider;
class IShopAdsConfiguration;
class IShopService;
class ShopChest;

// The button that leads to the chest in the shop, and says how long it takes until there is another one.
class OfferButtonMediator final : public WindowPart<BattleScreenViewModel>
{
public:
	OfferButtonMediator(IWindowModelsFactory& windows, IPopupProvider& popups, const IShopService& shop,
		const IOfferService& offers, const IShopAdsConfiguration& configuration, ShopChest& chest);

protected:
	void OnShow() override;

private:
	Flow<> ShowTimeLeft();

	const IOfferService& _offers;
	const IShopAdsConfiguration& _configuration;
	ShopChest& _chest;
	Subscription _click;
};

} // namespace rooftop
