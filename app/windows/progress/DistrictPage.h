#pragma once

#include "base/events/Subscription.h"

#include <memory>
#include <vector>

namespace rooftop {

class DistrictProgression;
class IAnalytics;
class IAssetDatabase;
class IDistrictProgressionProvider;
class ITutorialService;
class IWindowModelsFactory;
struct DistrictProgressionHeaderButtonViewModel;
struct DistrictProgressionViewModel;
struct InputLocker;

// What the screen of the districts says around the rewards: the tabs, and how far the player has come in one of them.
class DistrictPage
{
public:
	DistrictPage(IWindowModelsFactory& windows, const IDistrictProgressionProvider& progressions,
		const IAssetDatabase& assets, ITutorialService& tutorials, InputLocker& input, IAnalytics& analytics);

	void Fill(const DistrictProgression& progression);
	void RefreshTabs();

private:
	void HearTab(DistrictProgressionHeaderButtonViewModel& tab);

	std::shared_ptr<DistrictProgressionViewModel> _screen;
	const IDistrictProgressionProvider& _progressions;
	const IAssetDatabase& _assets;
	ITutorialService& _tutorials;
	InputLocker& _input;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
