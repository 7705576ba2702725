/*
 * Opens offer popups and the news popup from the cheat panel. The buttons get a view model from
 * the popup provider, fill in what it needs and then execute TryShow. Show() does this for offers
 * that need only a reason, and ShowHeroOffer() ends in it after setting the campaign level.
 */
#include "app/testing/pages/OffersCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/NeedChoice.h"
#include "base/text/Format.h"
#include "metagame/config/promotions/IPromoCharactersConfiguration.h"
#include "metagame/config/promotions/IPromoPremiumOfferConfiguration.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

// Serves both as the button's name and as the product id by which the offer is found.
constexpr const char* VuvaVorOfferProductId = "promo.vuvavor";

void OffersCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Show Premium Offer", -2);
	options.Choice("OfferId", _premiumOffer, [this] { return _premiumOffers.GetAllOfferIds(); });
	options.Action("Show Promo Premium", [this] { ShowPremiumOffer(); });

	options.Group("Show Offer", -1);
	options.Action(VuvaVorOfferProductId, [this] { ShowHeroOffer(); });
	options.Action("noads", [this] { Show<PromoNoAdsOfferViewModel>(); });
	options.Action("subscription.premium", [this] { Show<PremiumSubscriptionOfferViewModel>(); });
	options.Action("What's new", [this] {
		_popups.Get<NewFeatureUpdatePopupViewModel>(true)->TryShow.Execute();
		_panel.Hide();
	});
}

void OffersCheatOptions::ShowHeroOffer()
{
	// The campaign level is configured by offer id, so the product id has to be turned into one
	// first.
	const std::optional<OfferId> offer = _offers.FindByInAppProductId(InAppProductId(VuvaVorOfferProductId));
	if (!offer)
		throw InvalidOperationException(Format("The shop has no offer of the product \"{0}\".", VuvaVorOfferProductId));
	// Set before Show(), which asks the provider for the popup again and relies on getting the
	// same one.
	_popups.Get<PromoCharacterOfferViewModel>(true)->CampaignLevel = _heroOffers.GetCampaignLevel(*offer);
	Show<PromoCharacterOfferViewModel>();
}

void OffersCheatOptions::ShowPremiumOffer()
{
	NeedChoice(!_premiumOffer.IsMissingOrEmpty(), "Show Premium Offer/OfferId");
	const auto popup = _popups.Get<PromoPremiumOfferViewModel>(true);
	// Comes before TryShow, so that the popup knows its offer when it is told to open.
	popup->OfferId = _premiumOffer;
	popup->TryShow.Execute();
}

template<class ViewModel>
void OffersCheatOptions::Show()
{
	const auto popup = _popups.Get<ViewModel>(true);
	popup->OfferShowReason = OfferShowReason::Cheats;
	popup->TryShow.Execute();
	_panel.Hide();
}

} // namespace rooftop
