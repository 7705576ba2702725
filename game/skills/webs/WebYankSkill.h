#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/webs/AbstractWebSkill.h"
#include "game/skills/webs/PulledUnit.h"

namespace rooftop {

// Pulls the enemy who hangs on the web before the hero, who can strike next while that enemy still stumbles.
struct WebYankSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo YankBeginTrigger;
	AnimatorTriggerInfo YankTrigger;     // lasts as long as the enemy's way
	Curve YankCurve = Curve::Steady();   // how much of the way is done
	float YankAnimationTimeScale = 0.9f; // the share of that animation that the hero waits for
	DamageObject YankStun;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebYankSkillModel)
};

class WebYankSkill final : public AbstractWebSkill
{
public:
	WebYankSkill(IUnit& unit, const WebYankSkillModel& model, const IConfigProviderService& configs)
		: AbstractWebSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void OnInterrupt() override;

	void StunEnemy();

	const WebYankSkillModel& _model;
	PulledUnit _pulled;
};

} // namespace rooftop
