#pragma once

#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class ITriggerableActionsQueueController;

// What comes at the moments of the start. Each mission brings its own.
class TriggerableActionsInitializer final : public INeedInitialize
{
public:
	explicit TriggerableActionsInitializer(ITriggerableActionsQueueController& actions) : _actions(actions) {}

	void Initialize() override;

private:
	ITriggerableActionsQueueController& _actions;
};

} // namespace rooftop
