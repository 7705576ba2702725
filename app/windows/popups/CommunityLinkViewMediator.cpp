/*
 * Pays the player for visiting the community pages, in two steps that may lie far apart. Visit
 * raises a stored count of unpaid visits and opens the page, and after a short delay the collect
 * wrapper appears. Collect, or a completed login if he never got that far, pays the count down to
 * zero through PayVisits. Only Collect lets cash fly.
 */
#include "app/windows/popups/CommunityLinkViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "engine/phone/IDevice.h"
#include "game/analytics/IAnalytics.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/promotions/ICommunityLinkService.h"
#include "studio/online/ServiceData.h"

namespace rooftop {

CommunityLinkViewMediator::CommunityLinkViewMediator(IWindowModelsFactory& windows, IPauseService& pause,
	ICommunityLinkService& links, const ServiceData& addresses, CashFlight& cash, IInventoryDecorator& wallet,
	IAnalytics& analytics, SignalBus& signals)
	: PausingWindowMediator(windows, pause), _links(links), _addresses(addresses), _cash(cash),
	  _analytics(analytics), _login(signals.Subscribe<LoginCompleteSignal>([this, &wallet] {
		  // The subscription lives as long as the mediator, not just while the popup is shown, so
		  // visits left from an earlier run are paid even if the popup never opens.
		  PayVisits();
		  wallet.Reset(); // the counters are right at once, since nothing flies
	  }))
{
}

bool CommunityLinkViewMediator::CanShow() { return _links.CanShowOffer(Window.OfferShowReason); }

void CommunityLinkViewMediator::OnShow()
{
	WhileShown(Window.OpenFacebookUrl.Subscribe([this] { Visit(CommunityType::Facebook); }));
	WhileShown(Window.OpenInstagramUrl.Subscribe([this] { Visit(CommunityType::Instagram); }));
	WhileShown(Window.CloseCollectWrapper.Subscribe([this] { Collect(); }));
	WhileShown(Window.Close.Subscribe([this] { Close(); }));
	ShowLinks();
	_links.ShowOffer();
}

void CommunityLinkViewMediator::ShowLinks()
{
	auto stateOf = [this](CommunityType type) {
		return _links.IsLinkVisited(type) ? CommunityLinkState::Visited : CommunityLinkState::NotVisited;
	};
	Window.FacebookLinkState.Set(stateOf(CommunityType::Facebook));
	Window.InstagramLinkState.Set(stateOf(CommunityType::Instagram));
}

// All that is saved in one frame is saved together, so no visit is lost or paid twice.
void CommunityLinkViewMediator::Visit(CommunityType type)
{
	// A page counts once: a second click on a visited link neither opens it nor adds a reward.
	if (_links.IsLinkVisited(type))
		return;
	// Looked up first, since an unsupported type throws, and that must happen before a visit is
	// counted.
	const std::string& address = AddressOf(type);
	_unpaidVisits.SetValue(UnpaidVisits() + 1);
	_links.ClickLink(type);
	IDevice::Current().Open(address);
	ShowLinks();
	_visits.Start(OfferReward());
}

const std::string& CommunityLinkViewMediator::AddressOf(CommunityType type) const
{
	switch (type)
	{
		case CommunityType::Facebook: return _addresses.facebookUrl;
		case CommunityType::Instagram: return _addresses.instagramUrl;
		default: throw NotImplementedException(Format("The community url of type {0} is not supported", type));
	}
}

Flow<> CommunityLinkViewMediator::OfferReward()
{
	co_await RealDelay(0.3f); // the browser comes first
	Window.IsCollectWrapperEnabled.Set(true);
}

void CommunityLinkViewMediator::Collect()
{
	// Worked out before PayVisits, which brings the count to 0. With a reward of 50 and two unpaid
	// visits, 100 flies.
	const int reward = _links.CashReward().Amount.Value() * UnpaidVisits();
	PayVisits();
	_cash.FlyWithCounter(reward, false);
	Window.IsCollectWrapperEnabled.Set(false);
	if (_links.IsAllLinkVisited())
		Close();
}

// There are two pages, whatever the preferences say.
int CommunityLinkViewMediator::UnpaidVisits() { return std::clamp(_unpaidVisits.Value(), 0, 2); }

void CommunityLinkViewMediator::PayVisits()
{
	for (int unpaid = UnpaidVisits(); unpaid > 0; --unpaid)
	{
		_links.ApplyReward();
		// The count falls with each reward, so what is stored matches what is still owed after
		// every round.
		_unpaidVisits.SetValue(unpaid - 1);
	}
}

void CommunityLinkViewMediator::Close()
{
	// The close button and the last collected reward both come through here, so either way of
	// closing is reported.
	_analytics.SocialNetworkBannerClosed();
	Window.Hide.Execute();
}

} // namespace rooftop
