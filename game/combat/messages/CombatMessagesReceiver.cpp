/*
 * Turns a hit's attributes into a message type where needed and tells every message through one
 * event.
 */
#include "game/combat/messages/CombatMessagesReceiver.h"

#include "game/combat/CombatMessagesViewSettings.h"
#include "game/units/IUnit.h"

namespace rooftop {

void CombatMessagesReceiver::BuildMessage(IUnit& handler, CombatMessageType type, int value, IUnit* sender)
{
	// The team is stored beside the handler, as it is at this moment.
	PushMessage({handler, type, handler.Team(), value, sender});
}

void CombatMessagesReceiver::BuildMessage(
	IUnit& handler, std::span<const DamageAttribute> damageAttributes, int value, IUnit* sender)
{
	BuildMessage(handler, _settings.TypesDecoder.GetMessageType(damageAttributes, handler), value, sender);
}

} // namespace rooftop
