#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/webs/PulledUnit.h"

#include <deque>

namespace rooftop {

// Tentacles seize everybody whom the hero finds, and drag them before him.
struct PullEnemiesSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo ShootTrigger;   // seizes them, and yanks; it should last as long as they take
	float YankDuration = 1;
	Curve YankCurve = Curve::Steady();  // how much of their way is done
	SoundKey ShootSound;                // for each
	rooftop::DamageObject Damage;       // at the yank

	float AttackImpact() const override { return Damage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(PullEnemiesSkillModel)
};

class PullEnemiesSkill final : public AbstractActiveSkill
{
public:
	PullEnemiesSkill(IUnit& unit, const PullEnemiesSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	void Yank();

	const PullEnemiesSkillModel& _model;
	std::deque<PulledUnit> _pulled;
};

} // namespace rooftop
