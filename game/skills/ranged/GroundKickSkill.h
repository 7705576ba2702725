#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class ICameraManager;

// Stamps the ground, and a fan of shock waves runs away from there.
struct GroundKickSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo GroundKickAnimation;
	AnimatorEventName EventName; // sent when the foot is down
	DamageObject SentDamage;
	rooftop::ShakeCameraSettings ShakeCameraSettings;
	HumanBone SpawnBone = HumanBone::Hips;
	SkinnedPoolableElementPreset ProjectileElementPresetBySkin;
	float Lifetime = 0; // seconds until one vanishes
	Vector3 ProjectileScale = Vector3::One;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0;
	List<Vector3> AttackDeflectionAngles = Empty; // one wave each: degrees from straight ahead

	float AttackImpact() const override { return SentDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(GroundKickSkillModel)
};

class GroundKickSkill final : public AbstractActiveSkill
{
public:
	GroundKickSkill(IUnit& unit, const GroundKickSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras)
		: AbstractActiveSkill(unit, model, configs), _model(model), _cameras(cameras) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const GroundKickSkillModel& _model;
	const ICameraManager& _cameras;
};

} // namespace rooftop
