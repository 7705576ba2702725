#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"
#include "game/skills/steps/ShownEffect.h"

#include <optional>

namespace rooftop {

class IInputManager;
class SceneObject;
struct EffectPreset;
struct UnitConditionPreset;

// Charges ahead and hits whoever is in the way. Both kinds need a `LongAttackController` below the unit's body.

// The hero's charge: the stick's x steers him as he runs. Times are seconds.
struct RageRunWithInputSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo StartRunAnimation;
	AnimatorTriggerInfo RunAnimation;
	AnimatorTriggerInfo StopRunAnimation;
	float TurnSpeed = 0; // degrees a second
	DamageObject LongAttackDamage;
	float RunTime = 0;
	float EvadeTime = 0; // from the start; meanwhile nothing hits him
	std::shared_ptr<const UnitConditionPreset> RunInterruptCondition;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RageRunWithInputSkillModel)
};

// An enemy's charge: he winds up, runs straight ahead and turns. He also hits his friends.
struct RageRunSkillModel final : ActiveSkillModel
{
	DamageObject LongAttack;
	float MaxTimeSinceLastHit = 0.3f; // seconds until the same unit can be hit again
	float PreparationAnimationSpeed = 1;
	float RunningDistance = 10;
	float RunningDuration = 0.5f;     // seconds for `RunningDistance`; less if something is in the way
	AnimatorTriggerInfo BeginAnimation;
	AnimatorTriggerInfo RunAnimation;
	AnimatorTriggerInfo TurnAnimation;
	std::shared_ptr<const EffectPreset> Zone; // shown while he winds up
	std::shared_ptr<const EffectPreset> Wave; // shown while he runs

	void Check() const;
	float AttackImpact() const override { return LongAttack.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RageRunSkillModel)
};

class RageRunWithInputSkill final : public AbstractActiveSkill
{
public:
	RageRunWithInputSkill(IUnit& unit, const RageRunWithInputSkillModel& model, const IConfigProviderService& configs,
		const IInputManager& input)
		: AbstractActiveSkill(unit, model, configs), _model(model), _input(input) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	Flow<> Evade();
	Flow<> Run();
	bool IsStopped() const;
	void Turn();

	const RageRunWithInputSkillModel& _model;
	const IInputManager& _input;
};

class RageRunFromTokenSkill final : public TargetFromTokenSkill
{
public:
	RageRunFromTokenSkill(
		IUnit& unit, const RageRunSkillModel& model, const IConfigProviderService& configs, const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> WindUp();
	Flow<> Run();
	float FreeWay() const;
	void ShowThreat() const;
	void HitWall(const SceneObject& wall);

	const RageRunSkillModel& _model;
	ShownEffect _zone, _wave;
	std::optional<float> _wallX; // where a wall stopped him along the world's x
	Subscription _touch, _bump;
};

} // namespace rooftop
