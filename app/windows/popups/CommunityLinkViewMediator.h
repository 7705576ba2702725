#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "studio/preferences/StorageData.h"
#include "ui/popups/CommunityLinkViewModel.h"

namespace rooftop {

class CashFlight;
class IAnalytics;
class ICommunityLinkService;
class IInventoryDecorator;
class SignalBus;
enum class CommunityType;
struct ServiceData;

// The player gets a reward for each of the game's pages that he visits. He takes it when he comes back from the browser. If
// the phone ends the game meanwhile, he has it at the next start.
class CommunityLinkViewMediator final : public PausingWindowMediator<CommunityLinkViewModel>
{
public:
	CommunityLinkViewMediator(IWindowModelsFactory& windows, IPauseService& pause, ICommunityLinkService& links,
		const ServiceData& addresses, CashFlight& cash, IInventoryDecorator& wallet, IAnalytics& analytics,
		SignalBus& signals);

protected:
	bool CanShow() override;
	void OnShow() override;

private:
	void ShowLinks();
	void Visit(CommunityType type);
	const std::string& AddressOf(CommunityType type) const;
	Flow<> OfferReward();
	void Collect();
	int UnpaidVisits();
	void PayVisits();
	void Close();

	ICommunityLinkService& _links;
	const ServiceData& _addresses;
	CashFlight& _cash;
	IAnalytics& _analytics;
	IntStorageData _unpaidVisits{"UnpaidCommunityVisits", 0, true};
	Subscription _login;
	Flows _visits; // go on when the popup has closed
};

} // namespace rooftop
