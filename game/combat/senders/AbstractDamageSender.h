#pragma once

#include "base/records/Describe.h"

#include <span>

namespace rooftop {

class IUnit;
struct DamageObject;

struct DamageSenderArguments
{
	std::shared_ptr<DamageObject> SentDamage;
	std::span<const Ref<IUnit>> Targets; // of the one who sends it, so they don't change
};

// A rule of how a unit strikes: the authored record, and the one who follows it. One that needs services asks for them in
// `Construct`. It keeps nothing from one blow to the next.
struct AbstractDamageSender : Polymorphic
{
	virtual void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) = 0;

	DESCRIBED(AbstractDamageSender)
};

// The rules in their order.
struct UnitDamageSendersConfig
{
	List<Owned<AbstractDamageSender>> Senders = Empty;

	DESCRIBED(UnitDamageSendersConfig)
};

} // namespace rooftop
