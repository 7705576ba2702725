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

// Chooses the kind of text that shows the damage of a hit.
struct CombatMessageTypeDecoder
{
	List<CombatMessageTypeCondition> Decoders = Empty; // the first one that fits counts

	CombatMessageType GetMessageType(std::span<const DamageAttribute> attributes, const IUnit& unit) const;

	DESCRIBED(CombatMessageTypeDecoder)
};

// How texts of this kind look over units of this team.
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
	MessageViewSettings DefaultSettings; // for texts that none of the looks fits
	List<CombatMessageLook> Looks = Empty;

	// Nothing for a kind of text that isn't shown.
	std::optional<MessageViewInfo> FindLook(CombatMessageType type, UnitType receiver) const;

	DESCRIBED(CombatMessagesViewSettings)
};

} // namespace rooftop
