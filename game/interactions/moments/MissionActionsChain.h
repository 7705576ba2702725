#pragma once

#include "game/interactions/IMissionActionsChain.h"

namespace rooftop {

class IInventoryDecorator;
class ITriggerableActionsQueueController;
class IWindowProvider;

class MissionActionsChain final : public IMissionActionsChain
{
public:
	MissionActionsChain(ITriggerableActionsQueueController& actions, IInventoryDecorator& inventory, IWindowProvider& windows)
		: _actions(actions), _inventory(inventory), _windows(windows) {}

	Flow<> Execute(TriggerableActionTriggerType moment) override;

private:
	ITriggerableActionsQueueController& _actions;
	IInventoryDecorator& _inventory;
	IWindowProvider& _windows;
};

} // namespace rooftop
