#pragma once

#include "base/maths/Curve.h"
#include "engine/animation/HumanBone.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"

namespace rooftop {

class AbstractThrowableContainer;
class SceneObject;

// Lobs something that breaks where it comes down.
struct ThrowContainerSkillModel : ActiveSkillModel
{
	std::shared_ptr<const SceneObject> ThrowObject; // with an `AbstractThrowableContainer`
	HumanBone SpawnBone = HumanBone::LeftHand;
	std::string SpawnBonePath;              // instead of that bone
	float ThrowDelay = 0;                   // seconds in which it is seen in the hand
	AnimatorTriggerInfo ThrowTrigger;       // tells "throw"
	float OptimalThrowDistance = 8;         // over which it flies for so long
	float FlyDuration = 1;
	float MaxHeight = 2;
	Curve HeightCurve;                      // over its way
	float ThrowDistance = 5;                // ahead, without a target
	bool DisableCollisionsDetect = false;   // nothing stops it on its way

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ThrowContainerSkillModel)
};

// It bursts, and hits whoever is near.
struct ThrowGrenadeSkillModel final : ThrowContainerSkillModel
{
	DamageObject Damage;
	float SplashRadius = 0;

	float AttackImpact() const override { return Damage.Damage; }

	DESCRIBED(ThrowGrenadeSkillModel)
};

// What remains where a bottle broke: everybody in there is hit again and again.
struct PoisonSettings
{
	bool InstantAttackWhenEnter = false;
	float Duration = 2;
	int AttacksCount = 4;
	DamageObject Damage;

	float AttackFrequency() const { return AttacksCount > 0 ? Duration / static_cast<float>(AttacksCount) : Duration; }

	DESCRIBED(PoisonSettings)
};

struct ThrowPoisonSkillModel final : ThrowContainerSkillModel
{
	rooftop::PoisonSettings PoisonSettings;

	float AttackImpact() const override { return PoisonSettings.Damage.Damage * static_cast<float>(PoisonSettings.AttacksCount); }

	DESCRIBED(ThrowPoisonSkillModel)
};

class ThrowContainerSkill final : public TargetFromTokenSkill
{
public:
	ThrowContainerSkill(IUnit& unit, const ThrowContainerSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	void CreateProjectileInHand();
	void Throw();

	const ThrowContainerSkillModel& _model;
	Ref<AbstractThrowableContainer> _inHand;
};

} // namespace rooftop
