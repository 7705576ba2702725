#pragma once

#include "engine/animation/HumanBone.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "ui/battle/messages/MessageViewSettings.h"

#include <optional>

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

// Texts of this kind over those of this team.
struct CombatMessageLook
{
	CombatMessageType MessageType = CombatMessageType::Damage;
	UnitType UnitReceiver = UnitType::Enemy;
	MessageViewSettings Settings;

	DESCRIBED(CombatMessageLook)
};

// How the texts over units look.
struct CombatMessagesViewSettings
{
	HumanBone SpawnLabelOnUnitBone = HumanBone::Chest;
	List<CombatMessageType> AvailableTypes = Empty; // others aren't shown
	CombatMessageTypeDecoder TypesDecoder;
	MessageCurves Curves;
	MessageViewSettings DefaultSettings; // where none of the looks fits
	List<CombatMessageLook> Looks = Empty;

	// None for a kind that isn't shown.
	std::optional<MessageViewInfo> FindLook(CombatMessageType type, UnitType receiver) const;

	DESCRIBED(CombatMessagesViewSettings)
};

} // namespace rooftop
