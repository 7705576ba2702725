#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/webs/HeldWeb.h"

namespace rooftop {

// Leaps up, and swings on a web through everybody who stands there. The clip moves the hero.
struct WebSwingSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo SwingTrigger;
	rooftop::DamageObject DamageObject; // whoever touches him takes this
	float SkillDurationScale = 0.8f;    // how much of the clip is waited for
	Vector2 WebConstraintOffset{3, 8};  // the web sticks so far ahead, and above him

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
	UnitChanges _takeOff; // nobody hits him then
};

} // namespace rooftop
