#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Something that waits for a moment, such as an offer that is shown after a mission. One is made for each time.
class ITriggerableAction
{
public:
	virtual ~ITriggerableAction() = default;

	virtual int Priority() const { return 0; } // higher ones come first in `TriggerAsync`; `Trigger` doesn't look at it
	virtual Flow<> Trigger() = 0;              // ends when the player is done with it
};

// An action that runs some time after its moment, if that came by `TriggerAsync`. Nobody waits until it has ended.
class IDelayedTriggerableAction : public ITriggerableAction
{
public:
	virtual float Delay() const = 0; // seconds
};

} // namespace rooftop
