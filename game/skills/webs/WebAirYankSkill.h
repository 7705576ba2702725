#pragma once

#include "base/maths/Vector2.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/groups/SkillsSequenceSkill.h"
#include "game/skills/webs/AbstractWebSkill.h"

namespace rooftop {

class ICameraManager;
class ThrowableEnvironment;

// Yanks somebody into the air and lets him fall, perhaps onto a thing that bursts. `ImpactStunAnimation` lifts him.
struct WebAirYankSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo WebShootTrigger;
	AnimatorTriggerInfo YankTrigger;
	float WebDespawnToFinalDelay = 0.3f; // seconds before the end at which the web lets go
	AnimatorTriggerInfo ImpactStunAnimation;
	float ImpactStunDuration = 0;
	AnimatorTriggerInfo EnemyFallTrigger; // lasts as long as his fall
	DamageObject FallDamage;              // dealt where he hits the ground
	bool FallOnThrowable = false;
	Vector2 EnvironmentMinMaxSearchRadius; // how far ahead such a thing may stand

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebAirYankSkillModel)
};

// Holds if there is a thing that he can fall onto.
class WebAirYankSkillInSequenceRunCondition final : public ISkillInSequenceRunCondition
{
public:
	bool Check(const Camera* camera, const IUnit& unit, const ActiveSkillModel& model) const override;

	DESCRIBED(WebAirYankSkillInSequenceRunCondition)
};

class WebAirYankSkill final : public AbstractWebSkill
{
public:
	WebAirYankSkill(IUnit& unit, const WebAirYankSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs,
		const ICameraManager& cameras)
		: AbstractWebSkill(unit, model, configs), _model(model), _webs(webs), _cameras(cameras) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	void Lift(IUnit& enemy);
	void LetFall(IUnit& enemy);

	const WebAirYankSkillModel& _model;
	IWebSpawner& _webs;
	const ICameraManager& _cameras;
	std::vector<Ref<ThrowableEnvironment>> _throwableEnvironments; // found by the last check of availability
	bool _hasFallen = false; // or falls by now
	UnitChanges _lifted; // ends after his fall has begun, since he must be in the air then
	Subscription _loss;
};

} // namespace rooftop
