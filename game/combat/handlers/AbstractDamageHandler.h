#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class IUnit;
struct DamageObject;

// What the handlers of one hit tell each other.
struct DamageHandlerArguments
{
	bool InterruptAttack = false; // whether the hit interrupts the unit
	bool IsLethal = false;        // this hit has killed the unit
};

enum class HitGoesOn
{
	No,
	Yes,
};

// A rule of what a hit does to whom it meets: the authored record, and the one who handles it. Each needs no more than a
// source:
//
//     struct LaunchNextWhenInterruptHandler final : AbstractDamageHandler
//     {
//         HitGoesOn HandleDamage(IUnit&, const Hit&, DamageHandlerArguments& arguments) override
//         {
//             return arguments.InterruptAttack ? HitGoesOn::Yes : HitGoesOn::No;
//         }
//         DESCRIBED(LaunchNextWhenInterruptHandler)
//     };
//     DESCRIBE_DERIVED(LaunchNextWhenInterruptHandler, AbstractDamageHandler)
//
// One that needs services asks for them in `Construct`. It keeps nothing from one hit to the next.
struct AbstractDamageHandler : Polymorphic
{
	using Hit = std::shared_ptr<DamageObject>;

	virtual HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) = 0;

	DESCRIBED(AbstractDamageHandler)
};

// The rules in their order.
struct UnitDamageHandlersConfig
{
	List<Owned<AbstractDamageHandler>> Handlers = Empty;

	DESCRIBED(UnitDamageHandlersConfig)
};

} // namespace rooftop
