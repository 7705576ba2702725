#pragma once

#include "engine/flow/Flow.h"
#include "game/interactions/TriggerableActionTriggerType.h"

namespace rooftop {

class ITriggerableActionsQueueController
{
public:
	virtual ~ITriggerableActionsQueueController() = default;

	// Runs the actions that wait for this moment and ends with the last of them.
	virtual Flow<> TriggerAsync(TriggerableActionTriggerType type) = 0;
};

} // namespace rooftop
