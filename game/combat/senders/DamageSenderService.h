#pragma once

#include "base/Ref.h"
#include "base/container/Belongings.h"
#include "base/records/Owned.h"

#include <span>
#include <vector>

namespace rooftop {

class Container;
class ICombatMessagesReceiver;
class IUnit;
struct AbstractDamageSender;
struct DamageObject;
struct UnitDamageSendersConfig;

// What every blow goes through before it arrives, and by which it does.
class DamageSenderService
{
public:
	DamageSenderService(
		const UnitDamageSendersConfig& config, ICombatMessagesReceiver& messages, Container& services);

	// To nobody it is a miss.
	void SendDamage(IUnit& unit, const std::shared_ptr<DamageObject>& damage, std::span<const Ref<IUnit>> targets) const;

private:
	ICombatMessagesReceiver& _messages;
	std::vector<Belongings> _services;
	std::vector<Owned<AbstractDamageSender>> _senders;
};

} // namespace rooftop
