/*
 * Animates skins that have at most a simple Animator and no preset of triggers. Creation registers
 * the mesh and fits the unit's shadow, and death plays its trigger and effect, then hides the
 * listed parts and the shadow. The mesh, the Animator and the effect are optional.
 */
#include "game/units/animator/StaticUnitAnimator.h"

#include "base/container/Container.h"
#include "engine/animation/Animator.h"
#include "engine/rendering/MeshRenderer.h"
#include "game/units/IUnit.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAnimatorUtility.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(StaticUnitAnimator, Component, MeshRenderer, Animator, BonesMap, DeathEffect, DisableOnDeath, ShadowScale)

void StaticUnitAnimator::WhenCreated()
{
	if (MeshRenderer)
		_activeRenderers.emplace_back(*MeshRenderer);
	// Multiplies the scale that the shadow already has: 2 with a ShadowScale of 0.5 becomes 1. A
	// skin without a wearer has no shadow to fit.
	if (SimpleBlobShadow* shadow = Wearer() ? Wearer()->Shadow() : nullptr)
		shadow->Object().SetLocalScale(shadow->Object().LocalScale() * ShadowScale);
}

// The skin stays as it was set up, however its unit turns.
void StaticUnitAnimator::HandleAction() { Object().SetRotation(Quaternion::Identity); }

void StaticUnitAnimator::Death(bool, int)
{
	if (Animator)
		Animator->SetTrigger(UnitAnimatorUtility::Death);
	if (DeathEffect)
		CreateAndPlayEffect(*DeathEffect);
	// Entries can be empty or their objects gone, so each is tested first.
	for (const Ref<SceneObject>& part : DisableOnDeath)
		if (part)
			part->SetActive(false);
	if (SimpleBlobShadow* shadow = Wearer() ? Wearer()->Shadow() : nullptr)
		shadow->ChangeVisibility(false);
	_invisible.Set(true);
}

void StaticUnitAnimator::SetAnimatorCullingMode(AnimatorCullingMode mode)
{
	if (Animator)
		Animator->CullingMode = mode;
}

} // namespace rooftop
