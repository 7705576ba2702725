#pragma once

#include "base/records/Describe.h"
#include "game/interactions/IInteractionAction.h"

namespace rooftop {

// What somebody does when the player talks to him, and until then, over and over.
struct UnitInteractionConfiguration
{
	List<Owned<IInteractionAction>> StartActions = Empty;
	List<Owned<IInteractionAction>> IdleActions = Empty;

	DESCRIBED(UnitInteractionConfiguration)
};

} // namespace rooftop
