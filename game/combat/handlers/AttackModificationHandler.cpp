/*
 * Runs an authored list of changes on a hit if its conditions let it. AttackModificationHandler
 * asks about the unit, then about the hit's attributes, and passes the same DamageObject through
 * its Modificators in their order. Nothing is copied, so each change is seen by the next
 * modificator and by the handlers that come later. The hit goes on whether it was changed or not.
 */
#include "base/AssertUtils.h"
#include "base/Log.h"
#include "game/combat/DamageObject.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"

#include <algorithm>
#include <cmath>

// Changes a hit before it counts, as the unit that is struck wants it.

namespace rooftop {

struct AbstractAttackModificator : Polymorphic
{
	virtual void Modify(DamageObject& hit) const = 0;

	DESCRIBED(AbstractAttackModificator)
};
DESCRIBE(AbstractAttackModificator)

struct AttackModificationHandler final : AbstractDamageHandler
{
	Owned<IUnitCondition> AllowedUnitAttributesCondition;
	Owned<IDamageAttributeCondition> TriggerDamageCondition;
	Owned<IDamageAttributeCondition> PiercingDamageCondition; // hits for which this holds can't be changed
	List<Owned<AbstractAttackModificator>> Modificators = Empty;

	// HandleDamage uses these two without a test for null. PiercingDamageCondition isn't asked for
	// here because it may be left out: then no hit pierces.
	void Check() const
	{
		AssertUtils::NotNull(AllowedUnitAttributesCondition, "AllowedUnitAttributesCondition");
		AssertUtils::NotNull(TriggerDamageCondition, "TriggerDamageCondition");
	}

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const auto attributes = hit->Attributes.Items();
		// The conditions are settled before the first change, so a modificator that adds or
		// removes attributes can't keep the next ones from running.
		if (AllowedUnitAttributesCondition->IsPassed(unit) && TriggerDamageCondition->IsPassed(attributes)
			&& !(PiercingDamageCondition && PiercingDamageCondition->IsPassed(attributes)))
			for (const Owned<AbstractAttackModificator>& modificator : Modificators)
				modificator->Modify(*hit);
		return HitGoesOn::Yes;
	}

	DESCRIBED(AttackModificationHandler)
};
DESCRIBE_DERIVED(AttackModificationHandler, AbstractDamageHandler, AllowedUnitAttributesCondition, TriggerDamageCondition,
	PiercingDamageCondition, Modificators)

struct ClearReactionAttacksModificator final : AbstractAttackModificator
{
	// With the list empty, ReactionsQueueStartHandler lets the hit pass on to the handlers after
	// it.
	void Modify(DamageObject& hit) const override { hit.Reactions.Clear(); }

	DESCRIBED(ClearReactionAttacksModificator)
};
DESCRIBE_DERIVED(ClearReactionAttacksModificator, AbstractAttackModificator)

struct DamageAttributeAttacksModificator final : AbstractAttackModificator
{
	List<DamageAttribute> AddAttributes = Empty;    // added even if the hit has them already
	List<DamageAttribute> RemoveAttributes = Empty; // removed first, each of them once

	void Modify(DamageObject& hit) const override
	{
		// A hit that has KnockDown twice keeps one of them if RemoveAttributes names it once, and
		// loses both if it is named twice. An attribute in both lists is on the hit in the end.
		for (DamageAttribute attribute : RemoveAttributes)
			if (const auto* found = std::ranges::find(hit.Attributes, attribute); found != hit.Attributes.end())
				hit.Attributes.TakeAt(static_cast<int>(found - hit.Attributes.begin()));
		for (DamageAttribute attribute : AddAttributes)
			hit.Attributes.Add(attribute);
	}

	DESCRIBED(DamageAttributeAttacksModificator)
};
DESCRIBE_DERIVED(DamageAttributeAttacksModificator, AbstractAttackModificator, AddAttributes, RemoveAttributes)

struct DamageValueAttackModificator final : AbstractAttackModificator
{
	float ExpressionMultiplication = 0;

	// Rounds down after each multiplication: 15 by 0.5 gives 7.5 and so 7, and a second such
	// modificator makes 3 of it. A multiplier left at its default of 0 takes all the damage away.
	void Modify(DamageObject& hit) const override { hit.Damage = std::floor(hit.Damage * ExpressionMultiplication); }

	DESCRIBED(DamageValueAttackModificator)
};
DESCRIBE_DERIVED(DamageValueAttackModificator, AbstractAttackModificator, ExpressionMultiplication)

struct DoNotPlayEffectsModificator final : AbstractAttackModificator
{
	// HitEffectHandler asks for this flag, SoundEffectHandler doesn't, so a hit that has a sound
	// is still heard.
	void Modify(DamageObject& hit) const override { hit.Effects.ShowFX = false; }

	DESCRIBED(DoNotPlayEffectsModificator)
};
DESCRIBE_DERIVED(DoNotPlayEffectsModificator, AbstractAttackModificator)

struct StunDurationAttackModificator final : AbstractAttackModificator
{
	// Both factors start at 0, so a record that sets one of them hands on 0 for the other. For no
	// change, write 1.
	float StunExpressionMultiplication = 0;
	float WebDisableExpressionMultiplication = 0;

	void Modify(DamageObject& hit) const override
	{
		ScaleStuns(hit, StunExpressionMultiplication, WebDisableExpressionMultiplication);
		Log::Current().Write(LogType::Log, "Cut stun duration");
	}

	DESCRIBED(StunDurationAttackModificator)
};
DESCRIBE_DERIVED(StunDurationAttackModificator, AbstractAttackModificator, StunExpressionMultiplication,
	WebDisableExpressionMultiplication)

} // namespace rooftop
