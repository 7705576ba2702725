/*
 * Lists the fields of each reaction kind for the record descriptions, and holds the little logic
 * that sets their values. A flinch takes its animation from the hit, and a hit that pulls to its
 * source leaves DisableControlDistance false. ScaleStuns() later adjusts the durations in a hit
 * that is already filled.
 */
#include "game/combat/ReactionKinds.h"

#include "game/combat/DamageObject.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

// Each entry names the type, its base and its own fields; TemporaryAttributes is listed once, with
// the base. A field that is added to a struct needs its place here too.
DESCRIBE_DERIVED(HitReactionData, UnitReactionData, HitIndex, DisableControlDistance, BlockDeath)
DESCRIBE_DERIVED(HitAndStandUpReactionData, UnitReactionData, RecoveryDuration, HitIndex)
DESCRIBE_DERIVED(StandUpReactionData, UnitReactionData, StandUpIndex, StandUpDelay)
DESCRIBE_DERIVED(StunnReactionData, UnitReactionData, RecoveryDuration, StunnAnimation)
DESCRIBE_DERIVED(WebDisableReactionData, UnitReactionData, DisableDuration, StunnInfo, IdleInfo, IdleExitInfo,
	AvatarMeshElement)
DESCRIBE_DERIVED(PoisonHitReactionData, UnitReactionData, Duration, Color)
DESCRIBE_DERIVED(KnockdownReactionData, UnitReactionData)
DESCRIBE_DERIVED(LaunchUpReactionData, UnitReactionData, HitInfo, HeightCurve, HeightScale)
DESCRIBE_DERIVED(FallDownReactionData, UnitReactionData)
DESCRIBE_DERIVED(GravityLandReactionData, UnitReactionData)
DESCRIBE_DERIVED(TweenedLandReactionData, UnitReactionData, FallAnimation)
DESCRIBE_DERIVED(TweenFallDownReactionData, UnitReactionData, FallAnimation, FallDuration, FallTarget)
DESCRIBE_DERIVED(GroundHitReactionData, UnitReactionData, KnockDownAnimation, GroundHitDamage)
DESCRIBE_DERIVED(SetGravityReactionData, UnitReactionData, Gravity)
DESCRIBE_DERIVED(WaitForSecondsReactionData, UnitReactionData, Duration)
DESCRIBE_DERIVED(ChangeAttributeReactionData, UnitReactionData, RemoveAttributes, AddAttributes)
DESCRIBE_DERIVED(PassiveSkillReactionData, UnitReactionData, Skill)
DESCRIBE_DERIVED(ActiveSkillReactionData, UnitReactionData, Skill)
DESCRIBE_DERIVED(DropWeaponReactionData, UnitReactionData, DestroyWeapon, DropForce, DropAll)
DESCRIBE_DERIVED(CheckDeathReactionData, UnitReactionData, CheckDelay)

HitReactionData::HitReactionData(const DamageObject& hit)
	: HitIndex(hit.Effects.HitAnimationIndex), DisableControlDistance(!hit.Has(DamageAttribute::PullToSource))
{
}

// Writes into the hit's own reactions, so a second call scales them again: 2 seconds at a
// stunScale of 0.5 become 1, then 0.5. Pass a hit that may be altered.
void ScaleStuns(DamageObject& hit, float stunScale, float webScale)
{
	// The const covers the owner and not the reaction it owns. Other kinds and empty entries fail
	// both casts and stay as they are.
	for (const Owned<UnitReactionData>& reaction : hit.Reactions)
		if (auto* stun = dynamic_cast<StunnReactionData*>(reaction.Get()))
			stun->RecoveryDuration *= stunScale;
		else if (auto* web = dynamic_cast<WebDisableReactionData*>(reaction.Get()))
			web->DisableDuration *= webScale;
}

} // namespace rooftop
