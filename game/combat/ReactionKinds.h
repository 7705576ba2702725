#pragma once

#include "base/Ref.h"
#include "base/maths/Color.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "game/combat/UnitReactionData.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/AvatarMeshElement.h"

namespace rooftop {

class ThrowableEnvironment;
struct ActiveSkillModel;
struct DamageObject;
struct PassiveSkillModel;

// Everything that a unit can go through. Hits and skills ask for it by these; each has a class of the same name in
// game/combat/reactions/, which plays it. Times are seconds.

// --- Hits

// Flinches.
struct HitReactionData final : UnitReactionData
{
	HitReactionData() = default;
	explicit HitReactionData(const DamageObject& hit);

	int HitIndex = 0;                   // the animation; below 0 it is one of the unit's own
	bool DisableControlDistance = true; // if false, the unit is brought to arm's length from its attacker
	bool BlockDeath = false;            // if the unit has no health left, it dies after the flinch

	DESCRIBED(HitReactionData)
};

// Goes down after a heavy hit, and gets up.
struct HitAndStandUpReactionData final : UnitReactionData
{
	float RecoveryDuration = 0; // if set, replaces the animation's duration
	int HitIndex = 0;

	DESCRIBED(HitAndStandUpReactionData)
};

// Lies for a while and gets up, or dies.
struct StandUpReactionData final : UnitReactionData
{
	int StandUpIndex = 0;
	float StandUpDelay = 0;

	DESCRIBED(StandUpReactionData)
};

struct StunnReactionData final : UnitReactionData
{
	float RecoveryDuration = 0; // shorter for units that resist stuns
	AnimatorTriggerInfo StunnAnimation;

	DESCRIBED(StunnReactionData)
};

// Stands there in a cocoon of web.
struct WebDisableReactionData final : UnitReactionData
{
	float DisableDuration = 0; // shorter for units that resist webs
	AnimatorTriggerInfo StunnInfo;
	AnimatorTriggerInfo IdleInfo;
	AnimatorTriggerInfo IdleExitInfo;
	rooftop::AvatarMeshElement AvatarMeshElement = rooftop::AvatarMeshElement::Web;

	DESCRIBED(WebDisableReactionData)
};

struct PoisonHitReactionData final : UnitReactionData
{
	float Duration = 0;
	rooftop::Color Color;

	DESCRIBED(PoisonHitReactionData)
};

// --- Into the air and down again

// Is thrown back, away from who struck it, and falls.
struct KnockdownReactionData final : UnitReactionData
{
	DESCRIBED(KnockdownReactionData)
};

struct LaunchUpReactionData final : UnitReactionData
{
	AnimatorTriggerInfo HitInfo; // as long as this lasts
	Curve HeightCurve;           // from 0 to 1
	float HeightScale = 0;       // metres where the curve is 1

	DESCRIBED(LaunchUpReactionData)
};

// Falls on its back.
struct FallDownReactionData final : UnitReactionData
{
	DESCRIBED(FallDownReactionData)
};

// Falls on its feet.
struct GravityLandReactionData final : UnitReactionData
{
	DESCRIBED(GravityLandReactionData)
};

// Glides down to the floor for as long as the animation lasts.
struct TweenedLandReactionData final : UnitReactionData
{
	AnimatorTriggerInfo FallAnimation;

	DESCRIBED(TweenedLandReactionData)
};

// Glides down in a given time, to the floor or onto a thing, which breaks.
struct TweenFallDownReactionData final : UnitReactionData
{
	AnimatorTriggerInfo FallAnimation;
	float FallDuration = 0;
	Ref<ThrowableEnvironment> FallTarget;

	void WhenCopied() override { FallTarget = nullptr; }

	DESCRIBED(TweenFallDownReactionData)
};

// Hits the ground, lies there and gets up, if the fall wasn't too deep.
struct GroundHitReactionData final : UnitReactionData
{
	AnimatorTriggerInfo KnockDownAnimation;
	Owned<DamageObject> GroundHitDamage; // if set, the unit takes this hit instead of lying down

	DESCRIBED(GroundHitReactionData)
};

// --- What is done to it on the way

struct SetGravityReactionData final : UnitReactionData
{
	bool Gravity = false;

	DESCRIBED(SetGravityReactionData)
};

struct WaitForSecondsReactionData final : UnitReactionData
{
	float Duration = 0;

	DESCRIBED(WaitForSecondsReactionData)
};

struct ChangeAttributeReactionData final : UnitReactionData
{
	List<UnitAttribute> RemoveAttributes = Empty; // removed after the others were added
	List<UnitAttribute> AddAttributes = Empty;

	DESCRIBED(ChangeAttributeReactionData)
};

// Gives the unit a passive skill.
struct PassiveSkillReactionData final : UnitReactionData
{
	std::shared_ptr<const PassiveSkillModel> Skill;

	DESCRIBED(PassiveSkillReactionData)
};

// Gives the unit a skill, uses it, and takes it away again.
struct ActiveSkillReactionData final : UnitReactionData
{
	std::shared_ptr<const ActiveSkillModel> Skill;

	DESCRIBED(ActiveSkillReactionData)
};

struct DropWeaponReactionData final : UnitReactionData
{
	bool DestroyWeapon = false;
	Vector3 DropForce;
	bool DropAll = false;

	DESCRIBED(DropWeaponReactionData)
};

// The unit dies of the hit if it has no health left.
struct CheckDeathReactionData final : UnitReactionData
{
	float CheckDelay = 0.3f; // seconds that it waits for the skill that dealt the hit

	DESCRIBED(CheckDeathReactionData)
};

// Makes the stuns and webs of a hit last longer or shorter.
void ScaleStuns(DamageObject& hit, float stunScale, float webScale);

} // namespace rooftop
