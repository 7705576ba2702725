#pragma once

#include "base/maths/Vector2.h"
#include "engine/scene/LayerMask.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

enum class ThrowTarget
{
	Enemy = 0,           // the enemy who hangs on the web
	Weapon = 1,          // that enemy's weapon, at the nearest enemy
	EnvironmentItem = 2, // a thing that stands ahead, at that enemy
};
ENUM(ThrowTarget, Enemy, Weapon, EnvironmentItem)

// Swings something around the hero on a web, and lets go. Angles are degrees, times seconds, distances metres.
struct WebThrowSkillModel final : ActiveSkillModel
{
	ThrowTarget ThrowTargetType = ThrowTarget::Enemy;
	Vector2 EnvironmentMinMaxSearchRadius; // how far ahead the thing may stand
	AnimatorTriggerInfo WebShootTrigger;   // shoots the web at the thing

	// The hero swings it around himself: by `MinRotation` at least, and on until it is opposite of where it will fly.
	AnimatorTriggerInfo PullTrigger;
	AnimatorTriggerInfo RotateTrigger;     // lasts as long as one turn
	float MinRotation = 540;
	float PullAngle = 120;                 // degrees of the last part, in which he gets ready to throw
	float RotateToThrowAngle = 0;          // the part before that has at least so many degrees
	float RotateDistance = 0;              // the web's length while it turns
	float CorrectDistanceDuration = 0;     // seconds until the web has that length
	float RotateHeight = 0.7f;
	float RotateWeaponHeight = 0.1f;       // for weapons and for things
	Curve RotateHeightCurve;
	AnimatorTriggerInfo EnemyStunnTrigger; // these three are played by the enemy
	AnimatorTriggerInfo EnemyPullTrigger;
	AnimatorTriggerInfo EnemyRotateLoopTrigger;

	// The hero lets go.
	AnimatorTriggerInfo RotateToThrowTrigger;
	AnimatorTriggerInfo ThrowTrigger;      // lasts as long as the flight
	float ExtraRotationDuration = 0.3f;    // slows the last turn down, as if it took this share of the flight, too
	Curve ThrowHeightCurve;
	AnimatorTriggerInfo EnemyRotateToThrowTrigger;
	AnimatorTriggerInfo EnemyFallTrigger;

	// The goal: the nearest other enemy within this range, for a weapon also its owner, or a place straight ahead.
	Vector2 ValidTargetDistance;
	float ThrowDistance = 0;
	float MinimalThrowDistance = 0;

	DamageObject FallDamage;               // for the enemy who was thrown
	DamageObject FallSplashDamage;         // for everybody around, and for him too
	LayerMask KnockOffLayerMask;           // who may be hit during the turns, if the hero has learned that
	DamageObject KnockOffDamage;

	float AttackImpact() const override { return FallDamage.Damage + FallSplashDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebThrowSkillModel)
};

} // namespace rooftop
