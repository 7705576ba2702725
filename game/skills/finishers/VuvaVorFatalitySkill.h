#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

struct UnitConditionPreset;

// Stuns an enemy, flies to him and strikes. For some enemies there are other hits.
struct VuvaVorFatalitySkillModel final : ActiveSkillModel
{
	// Their attacks: the stun, the strike, and the splash; the single animation is that of the strike.
	ComboModel Combo;
	ComboModel SpecialUnitCombo;
	std::shared_ptr<const UnitConditionPreset> SpecialUnitCondition;
	AnimatorTriggerInfo MoveAnimation; // as long as the flight
	Curve HorizontalCurve = Curve::Steady();
	Vector3 TargetPositionOffset; // as long as this the unit stops before the target; with x below 0 behind him
	float AttackAnimationDecreaseDuration = 0; // seconds of the strike that aren't waited for
	bool HasSplashDamage = false;
	float SplashRadius = 0; // metres around the target

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VuvaVorFatalitySkillModel)
};

class VuvaVorFatalitySkill final : public AbstractActiveSkill
{
public:
	VuvaVorFatalitySkill(IUnit& unit, const VuvaVorFatalitySkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _held.TakeBack(); }
	void AnimatorEventsListener(std::string_view event) override;

	bool IsSpecial(const IUnit* target) const;
	Flow<> HoldTarget();
	Flow<> FlyToTarget();

	const VuvaVorFatalitySkillModel& _model;
	const ComboModel* _combo = nullptr; // for this target
	UnitChanges _held; // he, until the strike
};

} // namespace rooftop
