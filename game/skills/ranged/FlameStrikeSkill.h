#pragma once

#include "engine/scene/LayerMask.h"
#include "game/audio/SoundKey.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"
#include "game/skills/search/TargetFinder.h"
#include "game/units/IUnit.h"

namespace rooftop {

// Fires rockets out of the weapon in the unit's hand. They rise, turn, and come down around the target, where marks show it.
struct FlameStrikeSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo ShootAnimation; // each event "shoot" of it fires a rocket
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0;  // how quickly it turns down
	float MoveToTargetDelay = 0;        // seconds until it turns down
	DamageObject MissleDamage;
	Vector2 AttackRadius;               // metres; how far from the target one may come down is drawn from this range
	float SpreadRadius = 0;             // how far it strays as it leaves
	float SpreadDistance = 0;           // at this distance
	float DistanceToExplode = 0.25f;
	float ProjectiveActivateDelay = 0.5f; // seconds after the shot; before that, and before its turn, nothing makes it explode
	float SplashRadius = 1.2f;
	SoundKey ExplodeSound;
	LayerMask GroundLayerMask;

	float AttackImpact() const override { return MissleDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(FlameStrikeSkillModel)
};

class FlameStrikeFromTokenSkill final : public TargetFromTokenSkill
{
public:
	FlameStrikeFromTokenSkill(IUnit& unit, const FlameStrikeSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model), _finder(unit, {.ForwardRange = model.UsageRange}) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	void Launch(const IUnit& target);
	Vector3 FindImpact(const Vector3& target) const;
	float FindGround(const Vector3& place) const;

	const FlameStrikeSkillModel& _model;
	const TargetFinder _finder;
};

} // namespace rooftop
