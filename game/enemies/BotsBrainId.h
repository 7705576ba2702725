#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// Who leads a number of enemies: they take turns.
struct BotsBrainId : Id<BotsBrainId>
{
	using Id::Id;
};

// Enemies of one kind of fighting, such as "Melee", who share their turns.
struct BotGroupId : Id<BotGroupId>
{
	using Id::Id;
};

} // namespace rooftop
