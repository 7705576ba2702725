/*
 * Moves cash from one anchor to another and raises the displayed count with each share that lands,
 * then resets the count's correction and hides a temporary counter.
 */
#include "app/windows/rewards/CashFlight.h"

#include "game/interactions/IInventoryDecorator.h"
#include "metagame/resources/Cash.h"
#include "ui/anchors/IViewAnchorProviderService.h"
#include "ui/battle/cash/MoveResourcePopupViewModel.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

void CashFlight::Fly(int amount, const Ref<SceneObject>& from)
{
	const Cash cash;
	const Ref<SceneObject> usual = _anchors.GetDefault();
	const Ref<SceneObject> counter = _anchors.Get(cash);
	const MoveResourcesConfig flight{_icons.GetIcon(cash), from ? from : usual, counter ? counter : usual, amount};
	auto arrive = [this] {
		_counted.Reset();
		// The member is emptied before hiding, so the counter is hidden once at most.
		if (auto shown = std::exchange(_counter, nullptr))
			shown->Hide.Execute();
	};
	// Without both ends nothing can fly, so the arrival is settled at once.
	if (flight.SourcePoint && flight.TargetPoint)
		_popups.Get<MoveResourcePopupViewModel>(true)->MoveResources.Execute(
			flight, [this](int share) { _counted.AddCash(share); }, arrive);
	else
		arrive();
}

void CashFlight::FlyWithCounter(int amount, bool isAddVisible, const Ref<SceneObject>& from)
{
	if (amount == 0)
		return;
	const auto counter = _popups.Get<ResourcesPopupViewModel>(true);
	counter->SetCounterTo.Execute(ResourceType::Cash);
	counter->IsAddVisible.Set(isAddVisible);
	if (!isAddVisible)
		_counter = counter;
	// If the player has 500 after winning 100, the counter starts at 400 and climbs back to 500.
	_counted.AddCash(-amount); // the counter begins with all that the player has
	Fly(amount, from);
}

} // namespace rooftop
