#pragma once

#include "base/maths/Curve.h"
#include "engine/animation/HumanBone.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"

namespace rooftop {

class AbstractThrowableContainer;
class SceneObject;

// Lobs a container that breaks where it comes down.
struct ThrowContainerSkillModel : ActiveSkillModel
{
	std::shared_ptr<const SceneObject> ThrowObject; // has an `AbstractThrowableContainer`
	HumanBone SpawnBone = HumanBone::LeftHand;
	std::string SpawnBonePath;              // replaces `SpawnBone`
	float ThrowDelay = 0;                   // seconds for which the container is seen in the hand
	AnimatorTriggerInfo ThrowTrigger;       // its event "throw" lets the container go
	float OptimalThrowDistance = 8;         // metres; a flight over this distance lasts `FlyDuration`, a shorter one less
	float FlyDuration = 1;
	float MaxHeight = 2;
	Curve HeightCurve;                      // the height, over the way
	float ThrowDistance = 5;                // metres ahead, if there is no target
	bool DisableCollisionsDetect = false;   // nothing stops it on its way

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ThrowContainerSkillModel)
};

// Lobs a grenade, which bursts and hits whoever is near.
struct ThrowGrenadeSkillModel final : ThrowContainerSkillModel
{
	DamageObject Damage;
	float SplashRadius = 0;

	float AttackImpact() const override { return Damage.Damage; }

	DESCRIBED(ThrowGrenadeSkillModel)
};

// The poison that remains where a bottle broke: everybody who stands in it is hit again and again.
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
