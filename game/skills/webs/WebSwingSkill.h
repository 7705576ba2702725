#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/webs/HeldWeb.h"

namespace rooftop {

// An attack, unlike `WebSwingingSkill`, by which heroes travel: leaps up, and swings on a web through everybody who stands
// there. The animation moves the hero.
struct WebSwingSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo SwingTrigger;
	rooftop::DamageObject DamageObject; // dealt to whoever touches the hero
	float SkillDurationScale = 0.8f;    // the share of the animation that is waited for
	Vector2 WebConstraintOffset{3, 8};  // x: metres from the hero ahead to where the web sticks; y: metres up

	float AttackImpact() const override { return DamageObject.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebSwingSkillModel)
};

class WebSwingSkill final : public AbstractActiveSkill
{
public:
	WebSwingSkill(IUnit& unit, const WebSwingSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webs(webs) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	void ShootWebAhead();

	const WebSwingSkillModel& _model;
	IWebSpawner& _webs;
	HeldWeb _web;
	UnitChanges _takeOff; // protects the hero while he leaps up
};

} // namespace rooftop
