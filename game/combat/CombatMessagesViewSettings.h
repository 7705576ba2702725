#pragma once

#include "game/combat/CounterReactions.h"
#include "game/combat/ICombatMessagesReceiver.h"

namespace rooftop {

struct CombatMessageTypeCondition
{
	CombatMessageType MessageType = CombatMessageType::Damage;
	CounterReactionLaunchCondition Condition;

	DESCRIBED(CombatMessageTypeCondition)
};

// Which kind of text the number of a hit is.
struct CombatMessageTypeDecoder
{
	List<CombatMessageTypeCondition> Decoders = Empty; // the first that can run counts

	CombatMessageType GetMessageType(std::span<const DamageAttribute> attributes, const IUnit& unit) const;

	DESCRIBED(CombatMessageTypeDecoder)
};

// How the texts over units look.
struct CombatMessagesViewSettings
{
	CombatMessageTypeDecoder TypesDecoder;

	DESCRIBED(CombatMessagesViewSettings)
};

} // namespace rooftop
