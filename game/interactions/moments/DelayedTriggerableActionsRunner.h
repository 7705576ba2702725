#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"
#include "game/interactions/ITriggerableAction.h"

#include <map>
#include <memory>
#include <string>

namespace rooftop {

class DelayedTriggerableActionsRunner
{
public:
	// Runs the action after its delay. An earlier action of the same class that is still waiting is cancelled.
	Flow<> Run(std::shared_ptr<IDelayedTriggerableAction> action);

private:
	std::map<std::string, CancellationSource> _waiting; // by the class name of the action
};

} // namespace rooftop
