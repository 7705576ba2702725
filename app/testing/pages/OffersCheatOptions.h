/*
 * Declares a cheat page that opens offer popups. It reads three configurations to find offers and
 * their details, takes the popups from a provider and can hide the debug panel. The only state it
 * keeps is the premium offer picked last.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/OfferId.h"

namespace rooftop {

class IDebugOptionsPanel;
class IOfferConfiguration;
class IPopupProvider;
class IPromoCharactersConfiguration;
class IPromoPremiumOfferConfiguration;

// Shows the popups of offers at any time.
class OffersCheatOptions final : public ICheatOptions
{
public:
	OffersCheatOptions(const IOfferConfiguration& offers, const IPromoPremiumOfferConfiguration& premiumOffers,
		const IPromoCharactersConfiguration& heroOffers, IPopupProvider& popups, IDebugOptionsPanel& panel)
		: _offers(offers), _premiumOffers(premiumOffers), _heroOffers(heroOffers), _popups(popups), _panel(panel) {}

	void ListOptions(DebugOptions& options) override;

private:
	void ShowHeroOffer();
	void ShowPremiumOffer();
	// ViewModel must have OfferShowReason and TryShow.
	template<class ViewModel> void Show();

	const IOfferConfiguration& _offers;
	const IPromoPremiumOfferConfiguration& _premiumOffers;
	const IPromoCharactersConfiguration& _heroOffers;
	IPopupProvider& _popups;
	IDebugOptionsPanel& _panel;
	OfferId _premiumOffer; // none until one is picked
};

} // namespace rooftop
