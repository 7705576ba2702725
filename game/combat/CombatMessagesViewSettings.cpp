/*
 * Finds the kind of text for a hit from its damage attributes, and the look of that text by its
 * kind and receiver.
 */
#include "game/combat/CombatMessagesViewSettings.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CombatMessageTypeCondition, MessageType, Condition)
DESCRIBE(CombatMessageTypeDecoder, Decoders)
DESCRIBE(CombatMessageLook, MessageType, UnitReceiver, Settings)
DESCRIBE(CombatMessagesViewSettings, SpawnLabelOnUnitBone, AvailableTypes, TypesDecoder, Curves, DefaultSettings, Looks)

CombatMessageType CombatMessageTypeDecoder::GetMessageType(
	std::span<const DamageAttribute> attributes, const IUnit& unit) const
{
	for (const CombatMessageTypeCondition& decoder : Decoders)
		if (decoder.Condition.CanRun(unit, attributes))
			return decoder.MessageType;
	return CombatMessageType::Damage;
}

std::optional<MessageViewInfo> CombatMessagesViewSettings::FindLook(CombatMessageType type, UnitType receiver) const
{
	// Tested before the looks, or else the default settings would show a kind that is switched
	// off.
	if (!std::ranges::count(AvailableTypes, type))
		return std::nullopt;
	const auto found = std::ranges::find_if(Looks,
		[&](const CombatMessageLook& look) { return look.MessageType == type && look.UnitReceiver == receiver; });
	// The result points into these settings, so they must outlive it, and Looks must not change
	// while it is in use.
	return MessageViewInfo{found == Looks.end() ? &DefaultSettings : &found->Settings, &Curves};
}

} // namespace rooftop
