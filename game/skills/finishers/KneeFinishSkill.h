#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/steps/AnimationStates.h"

namespace rooftop {

class IWebRenderer;
class IWebSpawner;

// A web holds the enemy, and a knee meets his head. Clips shoot the web by "spawnWeb" and let go by "despawnWeb".
struct KneeFinishSkillModel final : ActiveSkillModel
{
	DamageObject WebImpactDamage; // dealt when the web reaches the enemy
	DamageObject MainDamage;
	AnimatorTriggerInfo PrepareAnimation;
	Vector3 JumpOffset; // x: metres that are left between the bodies; y: above the enemy's head
	JumpAnimationSettings JumpAnimation;
	AnimatorTriggerInfo AttackAnimation;
	AnimatorTriggerInfo LandAnimation;
	AnimatorTriggerInfo LandCompleteAnimation;

	float AttackImpact() const override { return MainDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(KneeFinishSkillModel)
};

class KneeFinishSkill final : public AbstractActiveSkill
{
public:
	KneeFinishSkill(IUnit& unit, const KneeFinishSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webs(webs) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> Knee();
	Flow<> Land();
	Vector3 FindKneePlace(const IUnit& enemy) const;
	void ShootWeb();
	void DespawnWeb();
	void HoldEnemy();

	const KneeFinishSkillModel& _model;
	IWebSpawner& _webs;
	Ref<IWebRenderer> _web; // the last web that was shot
	Subscription _webArrival;
};

} // namespace rooftop
