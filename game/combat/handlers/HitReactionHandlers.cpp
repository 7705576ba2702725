/*
 * Starts and ends reactions on the unit that is struck, and turns it around.
 * InterruptReactionsHandler and SetDirectionHandler go by the InterruptAttack that earlier
 * handlers have left in the arguments. The handlers for lying units, knockdowns and queued
 * reactions answer No as soon as they apply, so the first of them in the config's order ends the
 * hit, and what stands behind it isn't reached. The order of the types here has no bearing on
 * that.
 */
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"

#include <array>

// What a unit goes through because of a hit.

namespace rooftop {

// The dying go on as the hit that killed them wants it.
struct InterruptReactionsHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit&, DamageHandlerArguments& arguments) override
	{
		// InterruptAttack is false until a handler sets it. IsLethal lets the killing hit through
		// although the unit may count as dead by now, while a later hit on the dead leaves their
		// reactions alone.
		if (arguments.InterruptAttack && (arguments.IsLethal || !IsDead(unit)))
			unit.CombatManager().ReactionManager().InterruptAll();
		return HitGoesOn::Yes;
	}

	DESCRIBED(InterruptReactionsHandler)
};
DESCRIBE_DERIVED(InterruptReactionsHandler, AbstractDamageHandler)

// Turns the unit to whoever struck it. In flight or on a wall it would leave its way.
struct SetDirectionHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) override
	{
		static const std::array onItsWay = {UnitAttribute::GlidingInAir, UnitAttribute::WallRunning, UnitAttribute::WallHanging};
		const IUnitAttributesState& attributes = unit.State().Attributes();
		// A unit in the middle of a skill turns only if the hit interrupts it, an idle one also
		// without that. A hit with no inflictor has no place to turn to, and the test for it must
		// come before its Body is used.
		if ((arguments.InterruptAttack || !unit.CombatManager().ActiveSkills().HasRunningSkill()) && hit->Inflictor
			&& !attributes.HasAny(onItsWay) && !hit->Has(DamageAttribute::DisableFacing) && !attributes.Has(UnitAttribute::StaticUnit)
			&& !attributes.Has(UnitAttribute::DontReactToHit))
			unit.Movement().LookAtTarget(hit->Inflictor->Body().Position(), true);
		return HitGoesOn::Yes;
	}

	DESCRIBED(SetDirectionHandler)
};
DESCRIBE_DERIVED(SetDirectionHandler, AbstractDamageHandler)

// Who lies on the ground is hit against it.
struct HitLyingUnitHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// InterruptAttack isn't asked for: a hit that interrupts nothing still strikes whoever
		// lies there.
		if (!hit->Has(DamageAttribute::CanAttackLayingTargets) || !unit.State().Attributes().Has(UnitAttribute::Laying))
			return HitGoesOn::Yes;
		// Has to come before TryStart, or it would end the ground hit as well.
		unit.CombatManager().ReactionManager().InterruptAll();
		unit.CombatManager().ReactionManager().TryStart(Make<GroundHitReactionData>());
		return HitGoesOn::No;
	}

	DESCRIBED(HitLyingUnitHandler)
};
DESCRIBE_DERIVED(HitLyingUnitHandler, AbstractDamageHandler)

struct KnockDownReactionStartHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// Goes by the hit alone. Whether the unit lies or is interrupted matters only if a handler
		// placed before this one has stopped the hit for it.
		if (!hit->Has(DamageAttribute::KnockDown))
			return HitGoesOn::Yes;
		unit.CombatManager().ReactionManager().TryStart(Make<KnockdownReactionData>());
		return HitGoesOn::No;
	}

	DESCRIBED(KnockDownReactionStartHandler)
};
DESCRIBE_DERIVED(KnockDownReactionStartHandler, AbstractDamageHandler)

// Starts the reactions that the hit itself names.
struct ReactionsQueueStartHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// The list may also be empty because ClearReactionAttacksModificator has cleared it.
		// Otherwise all its reactions are handed over in one call.
		if (hit->Reactions.IsEmpty())
			return HitGoesOn::Yes;
		unit.CombatManager().ReactionManager().TryStart(hit->Reactions.Items());
		return HitGoesOn::No;
	}

	DESCRIBED(ReactionsQueueStartHandler)
};
DESCRIBE_DERIVED(ReactionsQueueStartHandler, AbstractDamageHandler)

struct HitReactionStartHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// Placed behind the three handlers above, this is reached only by hits that none of them
		// took. It answers Yes, so more handlers can follow.
		unit.CombatManager().ReactionManager().TryStart(Make<HitReactionData>(*hit));
		return HitGoesOn::Yes;
	}

	DESCRIBED(HitReactionStartHandler)
};
DESCRIBE_DERIVED(HitReactionStartHandler, AbstractDamageHandler)

} // namespace rooftop
