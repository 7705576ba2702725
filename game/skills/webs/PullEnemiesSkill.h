#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/webs/PulledUnit.h"

#include <deque>

namespace rooftop {

// Tentacles seize all enemies that are found, and drag them before the hero.
struct PullEnemiesSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo ShootTrigger;   // seizes and pulls the enemies; it should last as long as their way
	float YankDuration = 1;
	Curve YankCurve = Curve::Steady();  // how much of their way is done
	SoundKey ShootSound;                // played for each enemy
	rooftop::DamageObject Damage;       // dealt when the tentacles pull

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
