#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class IWebSpawner;

// From the air, or from a wall: shoots a web at an enemy's chest, flies along it to him, and strikes.
struct AirWebStrikeModel final : ActiveSkillModel
{
	AnimatorTriggerInfo JumpPrepareAnimation;
	AnimatorTriggerInfo JumpAnimation;         // lasts as long as the flight
	AnimatorTriggerInfo DamageAnimation;
	Curve JumpAcceleration = Curve::Steady();  // how much of the way is done
	DamageObject StrikeDamage;
	float WebLifetime = 0;                     // seconds until the web is gone after it sticks

	float AttackImpact() const override { return StrikeDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AirWebStrikeModel)
};

class AirWebStrikeSkill final : public AbstractActiveSkill
{
public:
	AirWebStrikeSkill(IUnit& unit, const AirWebStrikeModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webs(webs) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	Flow<> Fly(float duration);
	Vector3 TargetPosition() const;       // right before the enemy
	void LookAt(const Vector3& place) const; // turns the body up and down as well

	const AirWebStrikeModel& _model;
	IWebSpawner& _webs;
};

} // namespace rooftop
