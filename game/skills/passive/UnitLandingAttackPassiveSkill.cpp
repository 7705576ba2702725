/*
 * Turns the speed of a fall into damage around the unit. The velocity is noted when the unit's
 * attributes change while the condition holds, and used when the landing animation sends its
 * event. AnimatorEventsListener scales the damage by that speed, and Strike sends it to the units
 * that the searcher finds.
 */
#include "game/skills/passive/UnitLandingAttackPassiveSkill.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "base/maths/Maths.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/search/UnitSearcher.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

namespace {

class UnitLandingAttackPassiveSkill final : public AbstractPassiveSkill
{
public:
	UnitLandingAttackPassiveSkill(
		IUnit& unit, const UnitLandingAttackPassiveSkillModel& model, const IConfigProviderService& configs)
		: AbstractPassiveSkill(unit, model), _model(model), _impactEffectsSettings(configs.Need<ImpactEffectsSettings>()),
		  _unitSearcher(unit, *model.SearchConfig, configs.Need<TargetsSearchConfig>()) {}

private:
	void EnableOnUnit() override
	{
		// The velocity is noted this early because at the animation's event the unit has landed,
		// and its body no longer has the speed of the fall.
		Hear(Unit().State().Attributes().OnAttributesChanged().Subscribe([this] {
			if (_model.UnitAttributesCondition->IsPassed(Unit()))
				_velocity = Unit().Body().Velocity();
		}));
		RegisterAnimatorEvents();
	}

	void AnimatorEventsListener(std::string_view event) override
	{
		if (event != _model.AttackEventName)
			return;
		// Falling is negative y, hence the minus. The velocity is cleared as it is read, so a
		// second event without a new fall gives a speed of 0 and doesn't strike.
		const float speed = -std::exchange(_velocity, Vector3::Zero).y;
		// The test against 0 also stops a rising unit when VelocityRange starts at 0 or below.
		if (speed <= 0 || speed < _model.VelocityRange.x)
			return;
		// With velocities from 10 to 30 and damage from 20 to 100, a fall at 20 has a share of 0.5
		// and does 60.
		const float share = (speed - _model.VelocityRange.x) / (_model.VelocityRange.y - _model.VelocityRange.x);
		Strike(Lerp(_model.DamageRange.x, _model.DamageRange.y, share));
	}

	void Strike(float damage)
	{
		// The authored object is shared and const, so each strike fills in a copy, whose own
		// damage is replaced.
		const auto hit = _model.DamageObj->Copy();
		hit->Inflictor = Unit();
		hit->Priority = _model.BreakPriority;
		hit->Damage = damage;
		const auto found = _unitSearcher.GetUnits();
		// With nobody in reach no damage is sent, only the haptic effect plays.
		if (found.empty())
			return _impactEffectsSettings.HapticEffectSettings.Play(*hit);
		const std::vector<Ref<IUnit>> targets(found.begin(), found.end());
		Unit().CombatManager().SendDamage(*hit, targets);
	}

	const UnitLandingAttackPassiveSkillModel& _model;
	const ImpactEffectsSettings& _impactEffectsSettings;
	UnitSearcher _unitSearcher;
	Vector3 _velocity; // the last velocity before he lands
};

} // namespace

DESCRIBE_DERIVED(UnitLandingAttackPassiveSkillModel, PassiveSkillModel, BreakPriority, AttackEventName, VelocityRange,
	DamageRange, DamageObj, SearchConfig, UnitAttributesCondition)

void UnitLandingAttackPassiveSkillModel::Check() const
{
	// Strictly less, because the difference is the divisor when the share is worked out.
	AssertUtils::Less(VelocityRange.x, "VelocityRange.x", VelocityRange.y, "VelocityRange.y");
	AssertUtils::NotNull(UnitAttributesCondition, "UnitAttributesCondition");
}

std::shared_ptr<IPassiveSkill> UnitLandingAttackPassiveSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// Checked before the skill is made: its constructor dereferences SearchConfig, and Strike
	// would meet a missing DamageObj only at the first landing.
	AssertUtils::NotNull(DamageObj, "DamageObj");
	AssertUtils::NotNull(SearchConfig, "SearchConfig");
	return services.Create<UnitLandingAttackPassiveSkill>(unit, *this);
}

} // namespace rooftop
