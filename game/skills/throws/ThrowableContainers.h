#pragma once

#include "base/maths/Vector3.h"
#include "engine/animation/ClipListener.h"
#include "engine/scene/LayerMask.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/SoundKey.h"
#include "game/skills/throws/ThrowController.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

class Animator;
class Collider;
class IActiveSkill;
class IGameObjectFactory;
class IUnit;
struct DamageObject;
struct PoisonSettings;
struct ThrowContainerSkillModel;

// A bottle or a grenade: first in somebody's hand, then on its way. It breaks once, at whatever it touches there or at the end.
class AbstractThrowableContainer : public Component
{
public:
	LayerMask TriggerLayers; // what the container breaks at
	SoundKey BreakSound;
	EffectSelector SpawnEffectId;

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }

	virtual void Init(IActiveSkill& skill, const ThrowContainerSkillModel& model);
	void Throw(const Vector3& point, float startDistance);

	void LateUpdate() override;
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(AbstractThrowableContainer)

protected:
	virtual void BreakContainer() = 0;

	const ThrowContainerSkillModel* _model = nullptr;
	Ref<IUnit> _thrower; // null if the thrower is gone

private:
	void Break();

	EffectsPoolsManger* _effects = nullptr;
	Vector3 _torque; // degrees a second
	bool _isBroken = false;
};

// Hurts nobody if its thrower is gone.
class GrenadeContainer final : public AbstractThrowableContainer
{
public:
	void Init(IActiveSkill& skill, const ThrowContainerSkillModel& model) override;

	DESCRIBED(GrenadeContainer)

private:
	void BreakContainer() override;

	std::shared_ptr<DamageObject> _splash;
};

class PoisonContainer final : public AbstractThrowableContainer
{
public:
	std::shared_ptr<const SceneObject> Field; // has a `PoisonField`

	void Construct(EffectsPoolsManger& effects, IGameObjectFactory& objects);

	DESCRIBED(PoisonContainer)

private:
	void BreakContainer() override;

	IGameObjectFactory* _objects = nullptr;
};

// Hits everybody who stands in its collider, on either side, for a while. Then it is gone; one that has an animator first plays
// what the trigger begins, and that clip calls `DestroySelf`.
class PoisonField final : public Component, public ClipListener
{
public:
	Ref<Animator> Anima; // may be missing
	std::string StopTrigger;

	std::span<const ClipMethod> ClipMethods() const override;
	void DestroySelf() { Object().Destroy(); }

	void StartAttackSequence(const PoisonSettings& settings, Ref<IUnit> thrower);

	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(PoisonField)

private:
	Flow<> Attack();
	void TryAttack(IUnit& unit) const;

	const PoisonSettings* _settings = nullptr;
	bool _isAttacking = false;
	Ref<IUnit> _thrower;
	std::vector<Ref<IUnit>> _units; // those who stand in it
};

} // namespace rooftop
