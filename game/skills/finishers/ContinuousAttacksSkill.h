#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"

namespace rooftop {

// All blows of a combo for one enemy, who can do nothing about it. The last one pushes him away.
struct ContinuousAttacksSkillModel final : ActiveSkillModel
{
	ComboModel Combo;
	float DashMinimalDistance = 0; // metres between the bodies; from farther away the unit dashes
	Owned<DashConfig> Dash;        // if missing, the unit always slides
	float SlideOffset = 0;         // metres from the enemy's body to the middle of the unit's
	float SlideDuration = 0;       // seconds
	Curve EnemyMoveCurve;          // metres by which the enemy moves to where he looks, while he plays this:
	AnimatorTriggerInfo HitAnimation;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ContinuousAttacksSkillModel)
};

class ContinuousAttacksSkill final : public AbstractActiveSkill
{
public:
	ContinuousAttacksSkill(IUnit& unit, const ContinuousAttacksSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnInterrupt() override { _push.Stop(); }
	void FinalizeSkill() override;

	Flow<> GetClose();
	void StrikeEnemy(const DamageObject& blow);
	Flow<> MoveEnemy(Ref<IUnit> enemy) const;

	const ContinuousAttacksSkillModel& _model;
	Flows _push{*this}; // pushes the enemy from the last blow on, also when the skill is complete
};

} // namespace rooftop
