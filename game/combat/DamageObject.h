#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "engine/animation/HumanBone.h"
#include "game/audio/SoundKey.h"
#include "game/camera/CameraEffects.h"
#include "game/combat/DamageAttribute.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "studio/effects/SkinnedPreset.h"
#include "studio/phone/HapticEffectPreset.h"

namespace rooftop {

class IActiveSkill;
class IUnit;
struct UnitReactionData;

// What players see, hear and feel of a hit.
struct DamageEffects
{
	bool SlowMotion = false;
	SlowMotionSettings SlowMotionConfig; // without a duration, the game's own slow motion is used
	ZoomSettings Zoom;
	rooftop::ShakeCameraSettings ShakeCameraSettings;
	int KnockDownAnimationIndex = 0;
	int HitAnimationIndex = -1;          // below 0, one of the unit's own animations is used
	int DeathAnimationIndex = -1;        // below 0, one of the unit's own animations is used
	HumanBone TargetBone = HumanBone::Hips;
	bool ShowFX = true;
	bool DetachEffect = false;           // the effect stays where the unit was hit
	PoolableElementId Effect = PoolableElementId("hitEffect");
	std::shared_ptr<const rooftop::SkinnedEffectPreset> SkinnedEffectPreset; // chosen by the attacker's skin
	SoundKey Sound;
	rooftop::HapticEffectPreset HapticEffectPreset;

	DESCRIBED(DamageEffects)
};

// The space that a hit reaches, as the attacker sees it.
struct DamageCollider
{
	float Size = 0;          // edge of a cube, which grows with the attacker
	Vector3 Collider;        // or else the sizes of a box, which doesn't grow
	float ForwardOffset = 0; // metres from the attacker to the middle of that space
	float HeightOffset = 0;

	Vector3 GetPosition(const Vector3& anchorPosition, float scale, const Vector3& forward) const;
	Vector3 GetSize(float scale) const;

	DESCRIBED(DamageCollider)
};

// A hit: a punch, a rocket, a thrown car. It is authored where somebody deals it, and each blow sends a copy. All whom
// the blow meets get that same copy, and what one does to it reaches the next.
struct DamageObject
{
	AnimatorTriggerInfo AttackTrigger; // the animation that deals the hit
	List<DamageAttribute> Attributes = Empty;
	float Damage = 0;
	DamageEffects Effects;
	DamageCollider Collider;
	List<Owned<UnitReactionData>> Reactions = Empty; // played one after another

	// Who deals the hit, if anybody, with which skill, and its priority: it interrupts skills with the same or a lower one.
	Ref<IUnit> Inflictor;
	Ref<IActiveSkill> Skill;
	int Priority = 0;

	bool Has(DamageAttribute attribute) const;
	void Add(DamageAttribute attribute); // does nothing if the hit has it already

	// An empty id if no effect is to be shown.
	PoolableElementId GetHitEffect() const;

	std::shared_ptr<DamageObject> Copy() const;

	DESCRIBED(DamageObject)
};

} // namespace rooftop
