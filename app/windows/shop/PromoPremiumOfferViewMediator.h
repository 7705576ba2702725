#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

class IAnalytics;
class IAssetDatabase;
class IInAppPurchaseConfiguration;
class IOfferService;
class IPauseService;
class IPromoPremiumOfferService;
struct IPromoPremiumVisualInfo;

// An offer with a popup of its own. Whoever shows it has set which one, and why.
class PromoPremiumOfferViewMediator final : public WindowMediator<PromoPremiumOfferViewModel>
{
public:
	PromoPremiumOfferViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IOfferService& offers, IPauseService& pause, const IPromoPremiumOfferService& looks, const IAssetDatabase& assets,
		const IInAppPurchaseConfiguration& purchases, IAnalytics& analytics)
		: WindowMediator("PromoPremiumOfferViewMediator", windows, tracking), _offers(offers), _pause(pause),
		  _looks(looks), _assets(assets), _purchases(purchases), _analytics(analytics) {}

protected:
	bool CanShow() override;
	void OnShow() override;
	void OnHide() override;

private:
	void ShowLook(const IPromoPremiumVisualInfo& look);
	void ShowPrice();
	void Close();

	IOfferService& _offers;
	IPauseService& _pause;
	const IPromoPremiumOfferService& _looks;
	const IAssetDatabase& _assets;
	const IInAppPurchaseConfiguration& _purchases;
	IAnalytics& _analytics;
};

} // namespace rooftop
