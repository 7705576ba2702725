#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/webs/HeldWeb.h"

namespace rooftop {

// A finisher: up on a web, over to an enemy, and down on him.
struct WebFlipStrikeSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo ShootAnimation;
	AnimatorTriggerInfo PoolAnimation; // pulls the hero up
	JumpAnimationSettings JumpAnimation;
	AnimatorTriggerInfo EndAnimation;
	DamageObject WebImpactDamage;      // dealt where the first web sticks
	DamageObject StrikeDamage;         // the first blow
	DamageObject LaunchDamage;         // the blows after it

	float AttackImpact() const override { return StrikeDamage.Damage + LaunchDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebFlipStrikeSkillModel)
};

class WebFlipStrikeSkill final : public AbstractActiveSkill
{
public:
	WebFlipStrikeSkill(
		IUnit& unit, const WebFlipStrikeSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webs(webs) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	void SpawnWeb();
	void FirstWebImpact();
	void Hit();
	Vector3 LandingPlace() const; // before the enemy, as the hero looks

	const WebFlipStrikeSkillModel& _model;
	IWebSpawner& _webs;
	HeldWeb _web;
	Subscription _impact;
	int _webHitNumber = 0;
	int _hitNumber = 0;
};

} // namespace rooftop
