#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// The id of an `IBotsBrain`, which lets its enemies attack in turns.
struct BotsBrainId : Id<BotsBrainId>
{
	using Id::Id;
};

// Enemies of one kind of fighting, who share their turns. Content may name others.
struct BotGroupId : Id<BotGroupId>
{
	using Id::Id;

	static const BotGroupId Range, Melee, Boss;
};

inline const BotGroupId BotGroupId::Range("Range"), BotGroupId::Melee("Melee"), BotGroupId::Boss("Boss");

} // namespace rooftop
