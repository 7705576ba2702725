#pragma once

#include "app/payments/Checkout.h"
#include "app/windows/PausingWindowMediator.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/core/OfferShowReason.h"

namespace rooftop {

// A popup that offers something at its moment, while play is paused. Whoever shows it has said why; the studio is told when
// it came and that the player closed it. It also closes when he has bought it. A kind of offer only says
//
//     bool CanShow()                 whether it may show for that reason
//     OfferShowing Asked() const     which offer it is, and the reason
//     void Fill()                    what it shows; here the rules hear that it was shown
struct OfferShowing
{
	std::string_view OfferId;
	OfferShowReason Reason = OfferShowReason::Startup;
};

template<class Model>
class OfferMediator : public PausingWindowMediator<Model>
{
protected:
	OfferMediator(std::string name, IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IAnalytics& analytics, Checkout& checkout)
		: PausingWindowMediator<Model>(std::move(name), windows, tracking, pause), _checkout(checkout),
		  _analytics(analytics) {}
	OfferMediator(IWindowModelsFactory& windows, IPauseService& pause, IAnalytics& analytics, Checkout& checkout)
		: PausingWindowMediator<Model>(windows, pause), _checkout(checkout), _analytics(analytics) {}

	virtual OfferShowing Asked() const = 0;
	virtual void Fill() = 0;

	void OnShow() final
	{
		this->WhileShown(this->Window.Close.Subscribe([this] { Close(); }));
		if constexpr (requires { this->Window.Buy; })
			this->WhileShown(this->Window.Buy.Subscribe([this] {
				_checkout.Buy(OfferId(_showing.OfferId), this->Window.IsPurchaseProcessing,
					[this] { this->Window.Hide.Execute(); });
			}));
		_showing = Asked(); // somebody else may ask for another one meanwhile
		Fill();
		_analytics.OfferShown(_showing.OfferId, _showing.Reason);
	}

	Checkout& _checkout;

private:
	void Close()
	{
		this->Window.Hide.Execute();
		_analytics.OfferClosed(_showing.OfferId, _showing.Reason);
	}

	IAnalytics& _analytics;
	OfferShowing _showing;
};

} // namespace rooftop
