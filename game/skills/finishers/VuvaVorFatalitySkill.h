#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

struct UnitConditionPreset;

// Stuns an enemy, flies to him and strikes. For some enemies there are other hits.
struct VuvaVorFatalitySkillModel final : ActiveSkillModel
{
	// Three attacks each: the stun, the strike, and the splash. The single animation is that of the strike.
	ComboModel Combo;
	ComboModel SpecialUnitCombo;
	std::shared_ptr<const UnitConditionPreset> SpecialUnitCondition;
	AnimatorTriggerInfo MoveAnimation; // lasts as long as the flight
	Curve HorizontalCurve = Curve::Steady();
	Vector3 TargetPositionOffset; // its length: metres left before the target; with x below 0, behind him
	float AttackAnimationDecreaseDuration = 0; // seconds by which the skill ends before the strike's animation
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
	const ComboModel* _combo = nullptr; // the combo for this target
	UnitChanges _held; // holds the target until the strike
};

} // namespace rooftop
