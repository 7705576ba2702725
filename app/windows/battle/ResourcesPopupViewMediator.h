#pragma once

#include "base/events/Subscription.h"

#include <memory>
#include <vector>

namespace rooftop {

class IInventoryDecorator;
class IPopupProvider;
class IWindowModelsFactory;
struct ResourcesPopupViewModel;
struct ResourcesViewSettings;
enum class ResourceType;

// The counter of cash or toxin. It only shows where a screen asks for it with `SetCounterTo`, whatever the rules of
// navigation try.
class ResourcesPopupViewMediator
{
public:
	ResourcesPopupViewMediator(IWindowModelsFactory& windows, IInventoryDecorator& counted, IPopupProvider& popups,
		const ResourcesViewSettings& icons);

private:
	void SetCounterTo(ResourceType type);
	void OpenCashShop();

	std::shared_ptr<ResourcesPopupViewModel> _window;
	IInventoryDecorator& _counted;
	IPopupProvider& _popups;
	const ResourcesViewSettings& _icons;
	std::vector<Subscription> _listeners;
	Subscription _amount; // that it shows
};

} // namespace rooftop
