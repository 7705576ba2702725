#pragma once

#include "base/Ref.h"

#include <memory>

namespace rooftop {

class IInventoryDecorator;
class IPopupProvider;
class IViewAnchorProviderService;
class SceneObject;
struct MoveResourcesConfig;
struct ResourcesPopupViewModel;
struct ResourcesViewSettings;

// Cash that the player has got flies to its counter, which goes up as it arrives:
//
//     _cash.Fly(reward, Window.WatchAdButton.ViewTransform.Value());
//
// It is his already, so nothing is lost if he leaves meanwhile.
class CashFlight
{
public:
	CashFlight(IPopupProvider& popups, const IViewAnchorProviderService& anchors, IInventoryDecorator& counted,
		const ResourcesViewSettings& icons)
		: _popups(popups), _anchors(anchors), _counted(counted), _icons(icons) {}

	// The cash flies from where it was won, or else from the window's usual place.
	void Fly(int amount, const Ref<SceneObject>& from = {});

	// For screens without a counter. One shows until everything has arrived; with the button to the shop it is the one of the
	// heroes' screen, and stays.
	void FlyWithCounter(int amount, bool isAddVisible, const Ref<SceneObject>& from = {});

	// Called when the screen goes. Whatever comes next decides about the counter.
	void LeaveCounter() { _counter.reset(); }

private:
	IPopupProvider& _popups;
	const IViewAnchorProviderService& _anchors;
	IInventoryDecorator& _counted;
	const ResourcesViewSettings& _icons;
	std::shared_ptr<ResourcesPopupViewModel> _counter; // to be hidden again
};

} // namespace rooftop
