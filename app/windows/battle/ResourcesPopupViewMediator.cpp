/*
 * Shows a counter of either cash or toxin and keeps it in step with the decorated inventory.
 * `SetCounterTo` chooses the resource, and `_amount` holds the one subscription that feeds the
 * number until the window hides.
 */
#include "app/windows/battle/ResourcesPopupViewMediator.h"

#include "app/windows/OpenShop.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

ResourcesPopupViewMediator::ResourcesPopupViewMediator(IWindowModelsFactory& windows, IInventoryDecorator& counted,
	IPopupProvider& popups, const ResourcesViewSettings& icons)
	: _window(windows.Build<ResourcesPopupViewModel>(true)), _counted(counted), _popups(popups), _icons(icons)
{
	_listeners.push_back(_window->Show.Subscribe([this] { _counted.Reset(); }));
	// Dropping the subscription stops the updates; the next `SetCounterTo` makes a new one.
	_listeners.push_back(_window->Hide.Subscribe([this] { _amount = {}; }));
	_listeners.push_back(_window->OpenCashShop.Subscribe([this] { OpenCashShop(); }));
	_listeners.push_back(_window->SetCounterTo.Subscribe([this](ResourceType type) { SetCounterTo(type); }));
}

void ResourcesPopupViewMediator::SetCounterTo(ResourceType type)
{
	const bool isToxin = type == ResourceType::Toxin;
	// The listener on `Show` resets the count, so this comes before the new amount is subscribed
	// to.
	_window->Show.Execute();
	_window->IsAddVisible.Set(!isToxin);
	_window->ResourceIcon.Set(isToxin ? _icons.GetIcon(Toxin()) : _icons.GetIcon(Cash()));
	const Property<int>& counted = isToxin ? _counted.Toxin() : _counted.Cash();
	// Replaces the former subscription; otherwise cash and toxin would both write into the same
	// number.
	_amount = counted.Subscribe([this](int amount) { _window->ResourceAmount.Set(amount); });
}

void ResourcesPopupViewMediator::OpenCashShop()
{
	OpenShop(_popups);
}

} // namespace rooftop
