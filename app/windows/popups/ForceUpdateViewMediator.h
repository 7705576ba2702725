#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/popups/ForceUpdateViewModel.h"

namespace rooftop {

class IAnalytics;
class IForceUpdateService;
class IPauseService;
struct ServiceData;

// Sends the player to the store for a newer game. Only some versions let him stay with the one that he has.
class ForceUpdateViewMediator final : public WindowMediator<ForceUpdateViewModel>
{
public:
	ForceUpdateViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IForceUpdateService& updates, const ServiceData& addresses, IAnalytics& analytics)
		: WindowMediator("ForceUpdateViewMediator", windows, tracking), _pause(pause), _updates(updates),
		  _addresses(addresses), _analytics(analytics) {}

protected:
	bool CanShow() override;
	void OnShow() override;
	void OnHide() override;

private:
	void OpenStore();
	void Close();

	IPauseService& _pause;
	IForceUpdateService& _updates;
	const ServiceData& _addresses;
	IAnalytics& _analytics;
};

} // namespace rooftop
