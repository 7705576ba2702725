#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct VerticalDashSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo DashAnimation; // lasts as long as the dash
	bool UseHeight = false;            // if true, the dash leads up, or else ahead

	float Height = 0;                  // metres
	Curve MovementCurve;               // how much of the height is done
	float PreservedHorizontalVelocity = 0; // the share of his speed that he keeps on the way

	float VelocityScale = 0;           // his speed ahead after the dash, as a share of that before
	float MinimalVelocityToDash = 0;   // metres a second

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VerticalDashSkillModel)
};

// A burst upwards or ahead. In the air he glides on.
class VerticalDashSkill final : public AbstractActiveSkill
{
public:
	VerticalDashSkill(IUnit& unit, const VerticalDashSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnBeforeUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	Flow<> Rise(float duration);
	Flow<> DashAhead(float duration);

	const VerticalDashSkillModel& _model;
	Vector3 _velocity; // the velocity before the dash
};

} // namespace rooftop
