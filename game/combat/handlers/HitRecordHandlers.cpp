/*
 * Writes a hit into the unit's stats, tells the unit's listeners of it and changes the unit's
 * attributes, and lets the hit go on each time. AbstractDeathHandler takes the killing skill and
 * the DeathId from LastHit, so StoreHitDataHandler has to run before anything that can request the
 * death.
 */
#include "base/events/SignalBus.h"
#include "game/combat/DamageObject.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"

// What a unit keeps of a hit, and whom it tells.

namespace rooftop {

struct StoreHitDataHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const auto now = static_cast<float>(GameTime());
		// Replaces the whole record. It shares ownership of the hit, which thus lives on at least
		// until the next one is stored.
		unit.Stats().LastHit() = {hit, hit->Effects.DeathAnimationIndex, now};
		return HitGoesOn::Yes;
	}

	DESCRIBED(StoreHitDataHandler)
};
DESCRIBE_DERIVED(StoreHitDataHandler, AbstractDamageHandler)

struct FireDamageEventHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) override
	{
		// Listeners get InterruptAttack as it stands now. If CounterAttackHandler comes later and
		// clears it, they have already heard true.
		unit.Events().Tell(TakeDamageSignal{hit, arguments.InterruptAttack});
		return HitGoesOn::Yes;
	}

	DESCRIBED(FireDamageEventHandler)
};
DESCRIBE_DERIVED(FireDamageEventHandler, AbstractDamageHandler)

// Changes the unit's attributes for good.
struct UnitAttributesModificationHandler final : AbstractDamageHandler
{
	List<UnitAttribute> AddAttributes = Empty;
	List<UnitAttribute> RemoveAttributes = Empty; // removed after the others were added

	HitGoesOn HandleDamage(IUnit& unit, const Hit&, DamageHandlerArguments&) override
	{
		// An attribute that is in both lists is therefore taken off again.
		unit.State().Attributes().TryApply(AddAttributes.Items());
		unit.State().Attributes().TryRemove(RemoveAttributes.Items());
		return HitGoesOn::Yes;
	}

	DESCRIBED(UnitAttributesModificationHandler)
};
DESCRIBE_DERIVED(UnitAttributesModificationHandler, AbstractDamageHandler, AddAttributes, RemoveAttributes)

} // namespace rooftop
