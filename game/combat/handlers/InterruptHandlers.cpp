/*
 * Stops hits that don't count and settles InterruptAttack for the handlers that follow.
 * InterruptHandler sets it, InterruptModificatorHandler may overrule that, and
 * CounterAttackHandler clears it when the unit answers the hit. LaunchNextWhenInterruptHandler
 * then lets only interrupting hits pass. As the flag starts out false, the handlers that read it
 * have to stand behind InterruptHandler in the config. WaitForEndStunnedReactionHandler goes by
 * the unit's state and the hit, not by the flag.
 */
#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSignals.h"

// Whether a hit counts, and whether it interrupts what the unit does.

namespace rooftop {

// One that doesn't count ends here as a miss. Friends can't be hit.
struct CanTakeDamageHandler final : AbstractDamageHandler
{
	void Construct(ICombatMessagesReceiver& messages) { _messages = &messages; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (IsVulnerable(unit, *hit) && IsEnemy(unit, *hit))
			return HitGoesOn::Yes;
		// The inflictor may be null here: a hit from nobody can still miss a unit that takes no
		// damage.
		_messages->BuildMessage(unit, CombatMessageType::Miss, 0, hit->Inflictor.Get());
		return HitGoesOn::No;
	}

	DESCRIBED(CanTakeDamageHandler)

private:
	static bool IsVulnerable(const IUnit& unit, const DamageObject& hit)
	{
		// A unit without a CanTakeDamage condition can be hit at any time. CanDamagePierce is
		// asked only where that condition has failed, and can still let a hit through because of
		// its attributes.
		const UnitSettings& settings = unit.Settings();
		return !settings.CanTakeDamage || settings.CanTakeDamage->IsPassed(unit)
			|| (settings.CanDamagePierce && settings.CanDamagePierce->IsPassed(unit, hit.Attributes.Items()));
	}

	static bool IsEnemy(const IUnit& unit, const DamageObject& hit)
	{
		// A hit without an inflictor has no team and counts as hostile. One from the unit's own
		// team counts only with IgnoreTeam.
		return !hit.Inflictor || hit.Has(DamageAttribute::IgnoreTeam) || hit.Inflictor->Team() != unit.Team();
	}

	ICombatMessagesReceiver* _messages = nullptr;
};
DESCRIBE_DERIVED(CanTakeDamageHandler, AbstractDamageHandler)

// Interrupts the unit's skill if that is worth no more than the hit.
struct InterruptHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) override
	{
		// Overwrites the flag whatever it was, so a handler that wants another result must come
		// later. The priority matters only for hits that are felt.
		arguments.InterruptAttack = IsFelt(unit, *hit) && unit.CombatManager().CanInterrupt(hit->Priority);
		return HitGoesOn::Yes;
	}

	DESCRIBED(InterruptHandler)

private:
	static bool IsFelt(const IUnit& unit, const DamageObject& hit)
	{
		const IUnitAttributesState& attributes = unit.State().Attributes();
		// The order decides: ForceTriggerHitReaction wins even over DontReactToHit.
		// DontReactToSpecificHit is weaker and shuts out just those hits that have
		// DontTriggerHitReaction themselves.
		if (hit.Has(DamageAttribute::ForceTriggerHitReaction))
			return true;
		if (attributes.Has(UnitAttribute::DontReactToHit))
			return false;
		return !attributes.Has(UnitAttribute::DontReactToSpecificHit) || !hit.Has(DamageAttribute::DontTriggerHitReaction);
	}
};
DESCRIBE_DERIVED(InterruptHandler, AbstractDamageHandler)

// Some units decide otherwise. Skills that were interrupted by then stay so.
struct InterruptModificatorHandler final : AbstractDamageHandler
{
	Owned<IUnitCondition> Condition;
	bool NewInterruptState = false;

	// HandleDamage uses the condition without a test for null.
	void Check() const { AssertUtils::NotNull(Condition, "Condition"); }

	HitGoesOn HandleDamage(IUnit& unit, const Hit&, DamageHandlerArguments& arguments) override
	{
		// Works both ways: with NewInterruptState true, a hit interrupts even if its priority was
		// too low. If the condition fails, the flag stays as it was.
		if (Condition->IsPassed(unit))
			arguments.InterruptAttack = NewInterruptState;
		return HitGoesOn::Yes;
	}

	DESCRIBED(InterruptModificatorHandler)
};
DESCRIBE_DERIVED(InterruptModificatorHandler, AbstractDamageHandler, Condition, NewInterruptState)

// Who answers a hit isn't interrupted by it.
struct CounterAttackHandler final : AbstractDamageHandler
{
	void Construct(const CounterReactionsConfig& answers) { _answers = &answers; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) override
	{
		// A hit that interrupts nothing needs no answer, and the dead give none.
		if (!arguments.InterruptAttack || IsDead(unit))
			return HitGoesOn::Yes;
		// The first answer that can run is taken and the rest are skipped, so their order in the
		// config is their rank.
		for (const CounterReactionConfig& answer : _answers->CounterReactions)
			if (answer.CanRun(unit, hit->Attributes.Items()))
			{
				// Handlers behind this one now take the hit for one that doesn't interrupt.
				// Otherwise InterruptReactionsHandler could end the reactions of the answer that
				// has just begun.
				arguments.InterruptAttack = false;
				// Clears away the old reactions before Run, so that it can't touch what the answer
				// starts.
				unit.CombatManager().ReactionManager().InterruptAll();
				unit.CombatManager().CounterReactions().Run(answer);
				unit.Events().Tell(StartCounterReactionSignal{answer.CounterReaction});
				break;
			}
		return HitGoesOn::Yes;
	}

	DESCRIBED(CounterAttackHandler)

private:
	const CounterReactionsConfig* _answers = nullptr;
};
DESCRIBE_DERIVED(CounterAttackHandler, AbstractDamageHandler)

struct LaunchNextWhenInterruptHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit&, const Hit&, DamageHandlerArguments& arguments) override
	{
		// Whatever must happen on hits that don't interrupt belongs before this handler.
		return arguments.InterruptAttack ? HitGoesOn::Yes : HitGoesOn::No;
	}

	DESCRIBED(LaunchNextWhenInterruptHandler)
};
DESCRIBE_DERIVED(LaunchNextWhenInterruptHandler, AbstractDamageHandler)

// Who is stunned stays so, whatever else the hit would do to him.
struct WaitForEndStunnedReactionHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const bool isStunned = unit.State().Attributes().Has(UnitAttribute::Stunned);
		// Ends just the rest of the way: what handlers before this one did to the unit stays done.
		// A hit with IgnoreStunnedReaction passes even while the unit is stunned.
		return isStunned && !hit->Has(DamageAttribute::IgnoreStunnedReaction) ? HitGoesOn::No : HitGoesOn::Yes;
	}

	DESCRIBED(WaitForEndStunnedReactionHandler)
};
DESCRIBE_DERIVED(WaitForEndStunnedReactionHandler, AbstractDamageHandler)

} // namespace rooftop
