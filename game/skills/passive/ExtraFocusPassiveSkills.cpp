/*
 * Two skills that turn health into skill energy for units of the player's team: one by the health
 * its bearer takes from others, one by the health it loses. Both subscribe on activation, and the
 * base class ends the subscriptions with the skill. They convert differently: the first reckons in
 * fractions, the second in whole portions.
 */
#include "game/skills/passive/ExtraFocusPassiveSkills.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

namespace {

class ExtraFocusOnHitPassiveSkill final : public AbstractPassiveSkill
{
public:
	ExtraFocusOnHitPassiveSkill(IUnit& unit, const ExtraFocusOnHitPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override
	{
		// The team is looked at only here. For other teams the skill is active but hears nothing.
		if (Unit().Team() == UnitType::Player)
			Hear(Unit().Events().Subscribe<SubtractUnitHealthSignal>(
				[this](const SubtractUnitHealthSignal& hit) { Gain(hit); }));
	}

	void Gain(const SubtractUnitHealthSignal& hit) const
	{
		// Only the unit's own hits count, and one disallowed attribute is enough to rule a hit
		// out. A factor below 1 turns the gain off, which also keeps zero out of the division.
		if (hit.Sender.Get() != &Unit() || hit.SubtractedHealth <= 0 || _model.HpToFocusConvertFactor < 1
			|| std::ranges::find_first_of(hit.DamageAttributes, _model.DisallowedDamageAttributes)
				!= hit.DamageAttributes.end())
			return;
		// Divides as floats so that part of a portion counts: 60 health at a factor of 40 is 1.5
		// portions, and a scaler of 2 makes that 3 energy.
		const float portions = static_cast<float>(hit.SubtractedHealth) / static_cast<float>(_model.HpToFocusConvertFactor);
		Unit().State().ReceiveSkillEnergy(SaturatedCast<int>(_model.FocusScaler * portions));
		if (_model.Effect)
			Unit().Skin().CreateAndPlayEffect(*_model.Effect);
	}

	const ExtraFocusOnHitPassiveSkillModel& _model;
};

class ExtraFocusOnTakingDamagePassiveSkill final : public AbstractPassiveSkill
{
public:
	ExtraFocusOnTakingDamagePassiveSkill(IUnit& unit, const ExtraFocusOnTakingDamagePassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override
	{
		if (Unit().Team() == UnitType::Player)
			Hear(Unit().Events().Subscribe<SubtractHealthSignal>([this](const SubtractHealthSignal& hit) { Gain(hit.Health); }));
	}

	void Gain(int health) const
	{
		// Rules out empty hits as well as a division by zero.
		if (health < 1 || _model.HpToFocusConvertFactor < 1)
			return;
		// Whole division, with no rest carried over: at a factor of 10, two hits of 15 bring 1
		// each, not 3 together. A hit of 9 brings 0, though the effect still plays.
		Unit().State().ReceiveSkillEnergy(health / _model.HpToFocusConvertFactor);
		Unit().Skin().PlaySkinnedEffect(_model.SkinnedEffect);
	}

	const ExtraFocusOnTakingDamagePassiveSkillModel& _model;
};

} // namespace

DESCRIBE_DERIVED(ExtraFocusOnHitPassiveSkillModel, PassiveSkillModel, FocusScaler, HpToFocusConvertFactor, Effect,
	DisallowedDamageAttributes)
MAKES(ExtraFocusOnHitPassiveSkillModel, ExtraFocusOnHitPassiveSkill)
DESCRIBE_DERIVED(ExtraFocusOnTakingDamagePassiveSkillModel, PassiveSkillModel, HpToFocusConvertFactor, SkinnedEffect)
MAKES(ExtraFocusOnTakingDamagePassiveSkillModel, ExtraFocusOnTakingDamagePassiveSkill)

} // namespace rooftop
