#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

class IAnalytics;
class IAssetDatabase;
class IInAppPurchaseConfiguration;
class IOfferService;
class IPromoPremiumOfferService;
struct IPromoPremiumVisualInfo;

// An offer with a popup of its own. Whoever shows it has set which one, and why.
class PromoPremiumOfferViewMediator final : public PausingWindowMediator<PromoPremiumOfferViewModel>
{
public:
	PromoPremiumOfferViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IOfferService& offers, IPauseService& pause, const IPromoPremiumOfferService& looks, const IAssetDatabase& assets,
		const IInAppPurchaseConfiguration& purchases, IAnalytics& analytics)
		: PausingWindowMediator("PromoPremiumOfferViewMediator", windows, tracking, pause), _offers(offers),
		  _looks(looks), _assets(assets), _purchases(purchases), _analytics(analytics) {}

protected:
	bool CanShow() override;
	void OnShow() override;

private:
	void ShowLook(const IPromoPremiumVisualInfo& look);
	void ShowPrice();
	void Close();

	IOfferService& _offers;
	const IPromoPremiumOfferService& _looks;
	const IAssetDatabase& _assets;
	const IInAppPurchaseConfiguration& _purchases;
	IAnalytics& _analytics;
};

} // namespace rooftop
