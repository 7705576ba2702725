#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/popups/ForceUpdateViewModel.h"

namespace rooftop {

class IAnalytics;
class IForceUpdateService;
struct ServiceData;

// Sends the player to the store for a newer game. Only some versions let him stay with the one that he has.
class ForceUpdateViewMediator final : public PausingWindowMediator<ForceUpdateViewModel>
{
public:
	ForceUpdateViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IForceUpdateService& updates, const ServiceData& addresses, IAnalytics& analytics)
		: PausingWindowMediator("ForceUpdateViewMediator"_window, windows, tracking, pause), _updates(updates),
		  _addresses(addresses), _analytics(analytics) {}

protected:
	bool CanShow() override;
	void OnShow() override;

private:
	void OpenStore();
	void Close();

	IForceUpdateService& _updates;
	const ServiceData& _addresses;
	IAnalytics& _analytics;
};

} // namespace rooftop
