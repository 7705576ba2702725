#include "game/units/animator/StaticUnitAnimator.h"

#include "base/Log.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/animation/Animator.h"
#include "engine/rendering/MeshRenderer.h"
#include "game/units/IUnit.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/animator/EffectOnUnit.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(StaticUnitAnimator, Component, MeshRenderer, Animator, BonesMap, DeathEffect, DisableOnDeath, ShadowScale)

void StaticUnitAnimator::WhenCreated()
{
	if (MeshRenderer)
		_activeRenderers[0] = *MeshRenderer;
	_unit = Object().FindInParents<IUnit>();
	if (SimpleBlobShadow* shadow = _unit ? _unit->Shadow() : nullptr)
		shadow->Object().SetLocalScale(shadow->Object().LocalScale() * ShadowScale);
}

// It stays as it was set up, however its unit turns.
void StaticUnitAnimator::HandleAction() { Object().SetRotation(Quaternion::Identity); }

void StaticUnitAnimator::Death(bool, int)
{
	if (Animator)
		Animator->SetTrigger(UnitAnimatorUtility::Death);
	if (DeathEffect)
		CreateAndPlayEffect(*DeathEffect);
	for (const Ref<SceneObject>& part : DisableOnDeath)
		if (part)
			part->SetActive(false);
	if (SimpleBlobShadow* shadow = _unit ? _unit->Shadow() : nullptr)
		shadow->ChangeVisibility(false);
	_invisible.Set(true);
}

void StaticUnitAnimator::SetAnimatorCullingMode(AnimatorCullingMode mode)
{
	if (Animator)
		Animator->CullingMode = mode;
}

SceneObject* StaticUnitAnimator::GetBone(HumanBone bone) const
{
	const Ref<SceneObject>* mapped = BonesMap.Find(bone);
	if (mapped && *mapped)
		return mapped->Get();
	Log::Current().Write(LogType::Error, Format("Unhandled bone ({0})", bone), Object().Path());
	return &Object();
}

SceneObject* StaticUnitAnimator::GetBone(std::string_view path) const { return Object().FindChild(path); }

EffectPoolableElement* StaticUnitAnimator::CreateAndPlayEffect(const EffectPreset& preset)
{
	return PlayEffectOn(*this, _unit.Get(), preset, *_effects);
}

} // namespace rooftop
