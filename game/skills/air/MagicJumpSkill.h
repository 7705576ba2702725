#pragma once

#include "base/maths/Color.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"

namespace rooftop {

class MagicJumpController;
class SceneObject;

// An enemy jumps high up, hangs there, and comes down on his target.
struct MagicJumpSkillModel final : ActiveSkillModel
{
	float MaxHeight = 0;
	AnimatorTriggerInfo JumpBeginAnimation;
	AnimatorTriggerInfo FlyAnimation;
	float FlyAnimationDurationMultiplier = 1; // the flight lasts its animation's length times this

	// Which parts of the flight are up, still, and down; and from when on a mark shows where he comes down.
	float JumpAnimationFactor = 0;
	float InAirAnimationFactor = 0;
	float LandAnimationFactor = 0;
	float ShowAimDelay = 0;

	AnimatorTriggerInfo LandAnimation;
	DamageObject LandAttack;
	std::shared_ptr<const SceneObject> AimObject; // the mark, whose part "Inner" grows
	Vector3 AimScale = Vector3::One;
	Color AimColor;
	PoolableElementId LandEffectId = PoolableElementId("DustEffectLand");

	void Check() const;
	float AttackImpact() const override { return LandAttack.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MagicJumpSkillModel)
};

class MagicJumpFromTokenSkill final : public TargetFromTokenSkill
{
public:
	MagicJumpFromTokenSkill(IUnit& unit, const MagicJumpSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players);

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> TakeOff();
	Flow<> FlyToTarget();
	Flow<> Land();
	void ShowShadow(bool isShown) const;

	const MagicJumpSkillModel& _model;
	MagicJumpController& _magicJump;
};

} // namespace rooftop
