#include "game/combat/CombatMessagesViewSettings.h"

namespace rooftop {

DESCRIBE(CombatMessageTypeCondition, MessageType, Condition)
DESCRIBE(CombatMessageTypeDecoder, Decoders)
DESCRIBE(CombatMessagesViewSettings, TypesDecoder)

CombatMessageType CombatMessageTypeDecoder::GetMessageType(
	std::span<const DamageAttribute> attributes, const IUnit& unit) const
{
	for (const CombatMessageTypeCondition& decoder : Decoders)
		if (decoder.Condition.CanRun(unit, attributes))
			return decoder.MessageType;
	return CombatMessageType::Damage;
}

} // namespace rooftop
