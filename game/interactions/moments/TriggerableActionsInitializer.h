#pragma once

#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class ITriggerableActionsQueueController;

// Registers the actions for the moments of the game's start. Each mission registers its own.
class TriggerableActionsInitializer final : public INeedInitialize
{
public:
	explicit TriggerableActionsInitializer(ITriggerableActionsQueueController& actions) : _actions(actions) {}

	void Initialize() override;

private:
	ITriggerableActionsQueueController& _actions;
};

} // namespace rooftop
