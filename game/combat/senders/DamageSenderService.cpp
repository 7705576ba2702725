/*
 * Takes a blow through the configured senders in their authored order, each working on the same
 * `DamageObject`. The senders are copied and given their services once, at construction. A blow
 * without targets ends in a message before any sender runs.
 */
#include "game/combat/senders/DamageSenderService.h"

#include "base/container/Container.h"
#include "base/records/Copy.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/senders/AbstractDamageSender.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE(AbstractDamageSender)
DESCRIBE(UnitDamageSendersConfig, Senders)

DamageSenderService::DamageSenderService(
	const UnitDamageSendersConfig& config, ICombatMessagesReceiver& messages, Container& services)
	: _messages(messages)
{
	for (const Owned<AbstractDamageSender>& authored : config.Senders)
	{
		// Copied because the config is const, while injection changes the sender. The reference is
		// to the object itself, so it outlasts the growth of the vector.
		AbstractDamageSender& sender = *_senders.emplace_back(CopyOf(*authored));
		_services.push_back(services.Inject(sender));
	}
}

void DamageSenderService::SendDamage(
	IUnit& unit, const std::shared_ptr<DamageObject>& damage, std::span<const Ref<IUnit>> targets) const
{
	if (targets.empty())
		return _messages.BuildMessage(unit, CombatMessageType::Miss, 0, &unit);
	const DamageSenderArguments arguments{damage, targets};
	for (const Owned<AbstractDamageSender>& sender : _senders)
		sender->SendDamage(unit, arguments);
}

} // namespace rooftop
