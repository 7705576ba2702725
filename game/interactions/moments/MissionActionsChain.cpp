#include "game/interactions/moments/MissionActionsChain.h"

#include "game/interactions/IInventoryDecorator.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/missions/ScreenHelper.h"

namespace rooftop {

Flow<> MissionActionsChain::Execute(TriggerableActionTriggerType moment)
{
	co_await _actions.TriggerAsync(moment);
	SetActiveScreens(_windows, MissionScreens(ScreenShowType::ShowAndMakeVisible));
	_inventory.Reset();
}

} // namespace rooftop
