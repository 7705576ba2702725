/*
 * Rules that can make up the path of a blow: two multiply its damage, by a stat and by gathered
 * energy, one hands it to the targets and one notes whom it was meant for. They share nothing but
 * the arguments. A rule that changes the damage has to come before the delivering one for the
 * targets to be struck with its result.
 */
#include "base/Log.h"
#include "base/container/Container.h"
#include "game/combat/DamageObject.h"
#include "game/combat/senders/AbstractDamageSender.h"
#include "game/units/FocusMultiplicationConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"

namespace rooftop {

// The stronger a unit is, the harder it hits.
struct CalculationsDamageSender final : AbstractDamageSender
{
	void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) override
	{
		// A stat of 0 counts as not set and leaves the damage alone instead of wiping it out. With
		// 1.5, damage 20 becomes 30.
		if (const float multiplier = unit.Stats().GetStat(StatsUtility::BaseDamageMultiplier); multiplier != 0)
			arguments.SentDamage->Damage *= multiplier;
	}

	DESCRIBED(CalculationsDamageSender)
};
DESCRIBE_DERIVED(CalculationsDamageSender, AbstractDamageSender)

// The same for the energy that it has gathered.
struct FocusMultiplierDamageSender final : AbstractDamageSender
{
	// Just the address is kept, so the config has to outlive this sender. This must run before the
	// first blow, as `SendDamage` uses the pointer without a test.
	void Construct(const FocusMultiplicationConfig& focus) { _focus = &focus; }

	void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) override
	{
		arguments.SentDamage->Damage *= _focus->GetDamageMultiplier(unit.State().SkillEnergy().Value());
	}

	DESCRIBED(FocusMultiplierDamageSender)

private:
	const FocusMultiplicationConfig* _focus = nullptr;
};
DESCRIBE_DERIVED(FocusMultiplierDamageSender, AbstractDamageSender)

// Here the blow arrives. What fails with one of those whom it meets spares nobody else.
struct HitDamageSender final : AbstractDamageSender
{
	void SendDamage(IUnit&, const DamageSenderArguments& arguments) override
	{
		for (const Ref<IUnit>& target : arguments.Targets)
			try
			{
				// Tested right before its turn, as a target may be gone by then, for instance
				// through what an earlier hit set off.
				if (target)
					target->TakeHit(arguments.SentDamage);
			}
			catch (...)
			{
				Log::Current().WriteException(std::current_exception(), "A hit");
			}
	}

	DESCRIBED(HitDamageSender)
};
DESCRIBE_DERIVED(HitDamageSender, AbstractDamageSender)

struct StoreLastTargetDamageSender final : AbstractDamageSender
{
	void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) override
	{
		// Replaces the former list. `DamageSenderService` runs no sender for a blow without
		// targets, so a miss leaves the list as it was.
		unit.Stats().LastAttack().Targets.assign(arguments.Targets.begin(), arguments.Targets.end());
	}

	DESCRIBED(StoreLastTargetDamageSender)
};
DESCRIBE_DERIVED(StoreLastTargetDamageSender, AbstractDamageSender)

} // namespace rooftop
