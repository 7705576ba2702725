#pragma once

#include "base/maths/Vector2.h"
#include "engine/scene/LayerMask.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

enum class ThrowTarget
{
	Enemy = 0,           // who hangs on the web
	Weapon = 1,          // his, at somebody else
	EnvironmentItem = 2, // something that stands ahead, at him
};
ENUM(ThrowTarget, Enemy, Weapon, EnvironmentItem)

// Swings something around the hero on a web, and lets go. Angles are degrees, times seconds, distances metres.
struct WebThrowSkillModel final : ActiveSkillModel
{
	ThrowTarget ThrowTargetType = ThrowTarget::Enemy;
	Vector2 EnvironmentMinMaxSearchRadius; // how far ahead the thing may stand
	AnimatorTriggerInfo WebShootTrigger;   // at it

	// Round he goes: so far at least, and on until what he swings is behind him, as seen from where it will fly.
	AnimatorTriggerInfo PullTrigger;
	AnimatorTriggerInfo RotateTrigger;     // as long as once around takes
	float MinRotation = 540;
	float PullAngle = 120;                 // the last part of the way, in which he gets ready to throw
	float RotateToThrowAngle = 0;          // the turn before that is at least this one
	float RotateDistance = 0;              // of the web
	float CorrectDistanceDuration = 0;     // until it is as long as that
	float RotateHeight = 0.7f;
	float RotateWeaponHeight = 0.1f;       // of things too
	Curve RotateHeightCurve;
	AnimatorTriggerInfo EnemyStunnTrigger; // what he goes through
	AnimatorTriggerInfo EnemyPullTrigger;
	AnimatorTriggerInfo EnemyRotateLoopTrigger;

	// There it goes.
	AnimatorTriggerInfo RotateToThrowTrigger;
	AnimatorTriggerInfo ThrowTrigger;      // as long as it flies
	float ExtraRotationDuration = 0.3f;    // how much of that the last turn takes besides its own time
	Curve ThrowHeightCurve;
	AnimatorTriggerInfo EnemyRotateToThrowTrigger;
	AnimatorTriggerInfo EnemyFallTrigger;

	// Where to: the nearest other enemy who is so far away, or straight ahead.
	Vector2 ValidTargetDistance;
	float ThrowDistance = 0;
	float MinimalThrowDistance = 0;

	DamageObject FallDamage;               // for who was thrown
	DamageObject FallSplashDamage;         // for those around, him too
	LayerMask KnockOffLayerMask;           // who may be hit by what goes round, if the hero has learned that
	DamageObject KnockOffDamage;

	float AttackImpact() const override { return FallDamage.Damage + FallSplashDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebThrowSkillModel)
};

} // namespace rooftop
