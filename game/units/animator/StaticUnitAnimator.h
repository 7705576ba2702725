#pragma once

#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/Component.h"
#include "game/units/EmptyUnitAnimator.h"

#include <array>

namespace rooftop {

class Animator;
class Container;
class EffectsPoolsManger;
class IUnit;
class MeshRenderer;

// The skin of a unit that is one stiff thing, such as a turret: it can only fall apart.
class StaticUnitAnimator : public Component, public EmptyUnitAnimator
{
public:
	Ref<rooftop::MeshRenderer> MeshRenderer;
	Ref<rooftop::Animator> Animator;
	Map<HumanBone, Ref<SceneObject>> BonesMap = Empty; // where effects go that belong on a bone
	std::shared_ptr<const EffectPreset> DeathEffect;
	List<Ref<SceneObject>> DisableOnDeath = Empty;
	float ShadowScale = 1;

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }
	void WhenCreated() override;

	bool IsExist() const override { return !IsGone(); }
	SceneObject* SkinTransform() const override { return &Object(); }
	void HandleAction() override;
	void Death(bool isDead, int deathIndex) override;
	void SetAnimatorCullingMode(AnimatorCullingMode mode) override;

	float MovementSpeed() const override { return _movementSpeed; }
	void SetMovementSpeed(float speed) override { _movementSpeed = speed; }
	float MovementSpeedCorrector() const override { return _movementSpeedCorrector; }
	void SetMovementSpeedCorrector(float factor) override { _movementSpeedCorrector = factor; }
	Vector2 MovementDirection() const override { return _movementDirection; }
	void SetMovementDirection(Vector2 direction) override { _movementDirection = direction; }

	std::span<const Ref<Renderer>> ActiveRenderers() const override { return _activeRenderers; }
	SceneObject* GetBone(HumanBone bone) const override;
	SceneObject* GetBone(std::string_view path) const override;
	EffectPoolableElement* CreateAndPlayEffect(const EffectPreset& preset) override;

	DESCRIBED(StaticUnitAnimator)

private:
	EffectsPoolsManger* _effects = nullptr;
	Ref<IUnit> _unit;
	std::array<Ref<Renderer>, 1> _activeRenderers;
	float _movementSpeed = 0;
	float _movementSpeedCorrector = 0;
	Vector2 _movementDirection;
};

} // namespace rooftop
