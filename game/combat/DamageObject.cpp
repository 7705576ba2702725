/*
 * Turns an authored hit into what a blow needs: the space it reaches, the effect to show and a
 * copy to send. Inflictor, Skill and Priority aren't saved with the rest.
 */
#include "game/combat/DamageObject.h"

#include "base/records/Copy.h"
#include "engine/assets/ContentRule.h"
#include "game/combat/UnitReactionData.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(DamageEffects, SlowMotion, SlowMotionConfig, Zoom, ShakeCameraSettings, KnockDownAnimationIndex,
	HitAnimationIndex, DeathAnimationIndex, TargetBone, ShowFX, DetachEffect, Effect, SkinnedEffectPreset, Sound,
	HapticEffectPreset)
DESCRIBE(DamageCollider, Size, Collider, ForwardOffset, HeightOffset)
DESCRIBE(DamageObject, AttackTrigger, Attributes, Damage, Effects, Collider, Reactions, (Inflictor, NotSaved),
	(Skill, NotSaved), (Priority, NotSaved))
RULE(DamageObject, Damage, AtLeast(0))

Vector3 DamageCollider::GetPosition(const Vector3& anchorPosition, float scale, const Vector3& forward) const
{
	// With a scale of 2, a HeightOffset of 1 and a ForwardOffset of 1.5, the middle lies 2 up and
	// 3 ahead.
	return anchorPosition + (Vector3::Up * HeightOffset + forward * ForwardOffset) * scale;
}

Vector3 DamageCollider::GetSize(float scale) const
{
	return Collider == Vector3::Zero ? Vector3::One * (Size * scale) : Collider;
}

bool DamageObject::Has(DamageAttribute attribute) const
{
	return std::ranges::find(Attributes, attribute) != Attributes.end();
}

void DamageObject::Add(DamageAttribute attribute)
{
	if (!Has(attribute))
		Attributes.Add(attribute);
}

// Without an attacker there is no skin to choose by, so the plain effect is used. If the preset
// has nothing for the skin, the id is empty and the plain effect isn't used instead.
PoolableElementId DamageObject::GetHitEffect() const
{
	if (!Effects.SkinnedEffectPreset || !Inflictor)
		return Effects.Effect;
	const auto& preset = Effects.SkinnedEffectPreset->GetPreset(Inflictor->Skin().CharacterSkinId());
	return preset ? preset->Effect : PoolableElementId();
}

std::shared_ptr<DamageObject> DamageObject::Copy() const
{
	std::shared_ptr<DamageObject> copy = CopyOf(*this).Release();
	// Null entries must go first, since the loop below calls each reaction that is left.
	copy->Reactions.RemoveAll([](const Owned<UnitReactionData>& reaction) { return !reaction; });
	for (Owned<UnitReactionData>& reaction : copy->Reactions)
		reaction->WhenCopied();
	return copy;
}

} // namespace rooftop
