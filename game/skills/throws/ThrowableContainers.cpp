/*
 * Takes a container from the hand to the place where it breaks, and deals the damage that follows.
 * Init must come before Throw, since it stores the model that Throw reads. After that, the end of
 * the arc or a trigger leads to Break, which calls the subclass's BreakContainer and destroys the
 * object. A grenade strikes once there, while poison leaves a separate PoisonField that keeps its
 * own list of units and strikes them in rounds.
 */
#include "game/skills/throws/ThrowableContainers.h"

#include "base/Log.h"
#include "base/container/Container.h"
#include "base/random/RandomUtility.h"
#include "engine/animation/Animator.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/Targets.h"
#include "game/core/GameTime.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/throws/ThrowContainerSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "studio/scene/IGameObjectFactory.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(AbstractThrowableContainer, Component, TriggerLayers, BreakSound, SpawnEffectId)
DESCRIBE_DERIVED(GrenadeContainer, AbstractThrowableContainer)
DESCRIBE_DERIVED(PoisonContainer, AbstractThrowableContainer, Field)
DESCRIBE_DERIVED(PoisonField, Component, (Anima, Optional), StopTrigger)

// --- What both do

void AbstractThrowableContainer::Init(IActiveSkill& skill, const ThrowContainerSkillModel& model)
{
	_model = &model;
	_thrower = skill.Owner();
	// Off while it is in the hand, so that it can't break there. Throw turns it on again.
	if (auto* collider = Object().Find<Collider>())
		collider->SetEnabled(false);
}

void AbstractThrowableContainer::Throw(const Vector3& point, float startDistance)
{
	constexpr Vector2 Spin{0, 600};
	if (auto* collider = Object().Find<Collider>())
		collider->SetEnabled(true);
	const float x = RandomUtility::GetRandom(Spin), y = RandomUtility::GetRandom(Spin);
	_torque = {x, y, RandomUtility::GetRandom(Spin)};
	// A shorter way takes less time: with a FlyDuration of 1 s and an OptimalThrowDistance of 10,
	// a startDistance of 5 gives 0.5 s.
	const float duration = _model->FlyDuration * startDistance / _model->OptimalThrowDistance;
	Object().FindOrAdd<ThrowController>().Throw(
		{.HeightCurve = _model->HeightCurve, .Duration = duration, .Height = _model->MaxHeight, .Target = point}, true,
		[this] { Break(); });
}

void AbstractThrowableContainer::LateUpdate()
{
	const Vector3 turn = _torque * FrameTime();
	Object().SetLocalRotation(Object().LocalRotation() * Quaternion::FromEuler(turn));
}

void AbstractThrowableContainer::WhenTriggerEntered(Collider& other)
{
	if (_model && !_model->DisableCollisionsDetect && TriggerLayers.Has(other.Object().Layer()))
		Break();
}

void AbstractThrowableContainer::Break()
{
	// The end of the arc and a trigger, or two triggers, may both lead here. Only the first
	// counts.
	if (std::exchange(_isBroken, true))
		return;
	const Vector3 place = Object().Position();
	GlobalAudioPlayer::PlaySFXAtPosition(BreakSound, place);
	_effects->RetrieveElement<EffectPoolableElement>(SpawnEffectId, [&](EffectPoolableElement& burst) {
		burst.Object().SetParent(nullptr);
		burst.Object().SetPosition(place);
	});
	// Must come before Destroy, because the subclasses still read the object's position.
	BreakContainer();
	Object().Destroy();
}

// --- Grenades

void GrenadeContainer::Init(IActiveSkill& skill, const ThrowContainerSkillModel& model)
{
	AbstractThrowableContainer::Init(skill, model);
	// Built while the skill is at hand. The dynamic_cast throws if the model is of another kind,
	// so BreakContainer can do with a static_cast.
	_splash = skill.ConstructDamage(dynamic_cast<const ThrowGrenadeSkillModel&>(model).Damage);
}

void GrenadeContainer::BreakContainer()
{
	if (!_thrower)
		return;
	const float radius = static_cast<const ThrowGrenadeSkillModel&>(*_model).SplashRadius;
	std::vector<Ref<IUnit>> struck;
	// Neutrals are left out, and a unit that the search returns twice is still struck once.
	for (const Ref<IUnit>& unit : GetTargetsInSphere(Object().Position(), radius, {&_thrower, 1}, _thrower->Team()))
		if (unit->Team() != UnitType::Neutral && std::ranges::find(struck, unit) == struck.end())
			struck.push_back(unit);
	_thrower->CombatManager().SendDamage(*_splash, struck);
}

// --- Poison

void PoisonContainer::Construct(EffectsPoolsManger& effects, IGameObjectFactory& objects)
{
	AbstractThrowableContainer::Construct(effects);
	_objects = &objects;
}

void PoisonContainer::BreakContainer()
{
	Log::Current().Write(LogType::Log, "Break potion container");
	SceneObject& field = _objects->Instantiate(*Field, true);
	field.SetPosition(Object().Position());
	// The field keeps a pointer to these settings, so the model must outlive the field.
	field.Find<PoisonField>()->StartAttackSequence(
		dynamic_cast<const ThrowPoisonSkillModel&>(*_model).PoisonSettings, _thrower);
}

void PoisonField::StartAttackSequence(const PoisonSettings& settings, Ref<IUnit> thrower)
{
	_settings = &settings;
	_thrower = std::move(thrower);
	Flows().Start(Attack());
}

Flow<> PoisonField::Attack()
{
	co_await NextPhysicsStep(); // physics must find who stands in the poison
	co_await NextFrame();
	_isAttacking = true;
	// With an AttacksCount of 3 and a wait of 0.5 s, the rounds come at 0, 0.5 and 1 s. The wait
	// after the last one still counts as attacking, so a newcomer can be hit until 1.5 s.
	for (int i = 0; i < _settings->AttacksCount; ++i)
	{
		std::erase_if(_units, [](const Ref<IUnit>& unit) { return !unit || IsDead(*unit); });
		const std::vector<Ref<IUnit>> struck = _units; // a copy, since whoever falls may leave the list
		for (const Ref<IUnit>& unit : struck)
			if (unit)
				TryAttack(*unit);
		co_await Seconds(_settings->AttackFrequency());
	}
	_isAttacking = false;
	if (Anima)
		Anima->SetTrigger(StopTrigger);
	else
		DestroySelf();
}

std::span<const ClipMethod> PoisonField::ClipMethods() const
{
	// Static, because the returned span doesn't own the array.
	static constexpr ClipMethod methods[] = {ClipMethodOf<&PoisonField::DestroySelf>("DestroySelf")};
	return methods;
}

void PoisonField::TryAttack(IUnit& unit) const
{
	// Each hit gets its own copy, so that the Inflictor isn't written into the shared settings.
	const auto damage = _settings->Damage.Copy();
	damage->Inflictor = _thrower;
	unit.TakeHit(damage);
}

void PoisonField::WhenTriggerEntered(Collider& other)
{
	IUnit* unit = other.Object().Find<IUnit>();
	if (!unit || std::ranges::find(_units, Ref<IUnit>(unit)) != _units.end())
		return;
	_units.emplace_back(unit);
	// Whoever enters before the first round isn't hit here, since that round finds him in the
	// list.
	if (_isAttacking && _settings->InstantAttackWhenEnter && !IsDead(*unit))
		TryAttack(*unit);
}

void PoisonField::WhenTriggerLeft(Collider& other)
{
	if (IUnit* unit = other.Object().Find<IUnit>())
		std::erase(_units, Ref<IUnit>(unit));
}

} // namespace rooftop
