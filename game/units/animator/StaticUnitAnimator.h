#pragma once

#include "base/records/Describe.h"
#include "engine/scene/Component.h"
#include "game/units/EmptyUnitAnimator.h"

namespace rooftop {

class Animator;
class EffectsPoolsManger;
class MeshRenderer;

// The skin of a unit that is one stiff thing, such as a turret: it can only fall apart.
class StaticUnitAnimator : public Component, public EmptyUnitAnimator
{
public:
	Ref<rooftop::MeshRenderer> MeshRenderer;
	Ref<rooftop::Animator> Animator;
	using UnitSkin::BonesMap; // the places for effects that belong on a bone
	std::shared_ptr<const EffectPreset> DeathEffect;
	List<Ref<SceneObject>> DisableOnDeath = Empty;
	float ShadowScale = 1;

	void Construct(EffectsPoolsManger& effects) { SetUp(Object(), effects); }
	void WhenCreated() override;

	bool IsExist() const override { return !IsGone(); }
	void HandleAction() override;
	void Death(bool isDead, int deathIndex) override;
	void SetAnimatorCullingMode(AnimatorCullingMode mode) override;

	DESCRIBED(StaticUnitAnimator)
};

} // namespace rooftop
