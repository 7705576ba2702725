#include "game/skills/throws/WebThrowingBehaviours.h"

#include "base/random/RandomServiceProvider.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/Targets.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/combat/WeaponController.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/throws/WebThrowDrawer.h"
#include "game/skills/throws/WebThrowGeometry.h"
#include "game/skills/throws/WebThrowSkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/routines/CoroutineContainer.h"

#include <algorithm>
#include <array>

namespace rooftop {

// --- Around the hero

WebThrowingBehaviour::WebThrowingBehaviour(IActiveSkill& skill, const WebThrowSkillModel& model)
	: _skill(skill), _hero(skill.Owner()), _model(model)
{
}

float WebThrowingBehaviour::RotateHeight() const { return _model.RotateWeaponHeight; }

Flow<> WebThrowingBehaviour::Rotate()
{
	if (!ThrowingObject())
		co_return;
	const Vector3 hero = _hero.Body().Position(), ahead = _hero.Body().Forward();
	_way = ThrowingObject()->Position() - hero;
	_webLength = _way.Length();
	_ground = hero.y;
	_trail.Show(*ThrowingObject());
	const float secondsPerSpin = _hero.Animator().SetTrigger(_model.RotateTrigger) / OneSpinDurationDivider();
	RotateObjectPreparations();

	const float degrees = _model.MinRotation - _model.PullAngle;
	const float duration = secondsPerSpin * degrees / 360;
	_pullSpeed = std::abs(_webLength - _model.RotateDistance) / std::max(std::min(_model.CorrectDistanceDuration, duration), 0.01f);
	Lift(_model.RotateHeightCurve, duration);
	co_await Turn(degrees, duration, true);
	if (!ThrowingObject())
		co_return;

	// It goes on to where it is let go, so that it flies to its goal.
	_landPosition = CalculateLandPoint(_hero, _model, ThrowingObject()->Find<IUnit>(), ahead);
	float rest = GetCorrectAngle(ThrowingObject()->Position(), _hero.Body().Position(), _landPosition);
	rest += (rest < _model.PullAngle ? 360 : 0) - _model.PullAngle;
	ShowRotation(rest);
	rest += rest < _model.RotateToThrowAngle ? 360 : 0;
	const float way = rest - std::abs(_model.RotateToThrowAngle - _model.PullAngle);
	co_await Turn(rest, std::max(secondsPerSpin * way / 360, 0.0f), true);
}

void WebThrowingBehaviour::ShowRotation(float angle) const
{
	auto* drawer = _hero.Body().Transform().Find<WebThrowDrawer>();
	if (!drawer)
		return;
	const Vector3 middle = _hero.Body().Position();
	const auto wayTo = [&](const Vector3& place) { return Vector2Utility::SetYAxis(place - middle, 0).Normalized(); };
	drawer->Radius = _model.RotateDistance;
	drawer->TargetDirection = wayTo(_landPosition);
	drawer->ThrowedObjectDirection = wayTo(ThrowingObject()->Position());
	drawer->ThrowPosition = middle - drawer->TargetDirection * _model.RotateDistance;
	drawer->RotateAngle = angle;
	drawer->RotateToThrowAngle = _model.PullAngle;
}

Flow<> WebThrowingBehaviour::Turn(float degrees, float seconds, bool knocksOff)
{
	const float start = _angle;
	for (float time = 0; time < seconds && ThrowingObject();)
	{
		co_await NextFrame();
		const float step = FrameTime();
		time += step;
		_liftTime += step;
		_angle = start + degrees * std::min(time / seconds, 1.0f);
		_webLength = MoveTowards(_webLength, _model.RotateDistance, _pullSpeed * step);
		Place(knocksOff);
	}
	_angle = start + degrees;
}

void WebThrowingBehaviour::Place(bool knocksOff)
{
	SceneObject* thing = ThrowingObject();
	const SceneObject* bone = _hero.Skin().GetBone(HumanBone::Chest);
	if (!thing)
		return;
	const Vector3 chest = bone ? bone->Position() : _hero.Body().ColliderCenter();
	const Vector3 offset = Quaternion::FromAxis(Vector3::Up, _angle) * _way.Normalized() * _webLength;
	MoveThrown(*thing, Vector2Utility::SetYAxis(chest, _ground + Height()) + offset);
	if (knocksOff)
		KnockOffAttempt(chest, thing->Position());
}

Flow<> WebThrowingBehaviour::FlyToLand(float seconds)
{
	if (!ThrowingObject())
		co_return;
	const Vector3 start = ThrowingObject()->Position();
	const float height = start.y - Height();
	for (float time = 0; time < seconds && ThrowingObject();)
	{
		co_await NextFrame();
		const float step = FrameTime();
		time += step;
		_liftTime += step;
		const float rest = 1 - Clamp01(time / seconds); // the flight slows down
		if (SceneObject* thing = ThrowingObject())
			MoveThrown(*thing, Vector2Utility::SetYAxis(Lerp(start, _landPosition, 1 - rest * rest), height + Height()));
	}
}

void WebThrowingBehaviour::Lift(const Curve& heights, float seconds)
{
	_ground += Height();
	_heights = &heights;
	_liftDuration = seconds;
	_liftTime = 0;
}

float WebThrowingBehaviour::Height() const
{
	const float part = _liftDuration > 0 ? Clamp01(_liftTime / _liftDuration) : 1;
	return _heights ? _heights->Evaluate(part) * RotateHeight() : 0;
}

// --- Its hits

void WebThrowingBehaviour::KnockOffAttempt(const Vector3& chest, const Vector3& thing) const
{
	if (_hero.Stats().GetStat(StatsUtility::KnockOffThrowSkill) <= 0)
		return;
	const Vector3 way = Vector2Utility::SetYAxis(thing - chest, 0);
	std::array<CastHit, 10> buffer;
	std::vector<Ref<IUnit>> struck;
	for (const CastHit& hit : Physics::Current().CastRay(buffer, {chest, way}, way.Length(), {_model.KnockOffLayerMask}))
		if (IUnit* unit = hit.Collider->Object().Find<IUnit>();
			unit && unit != &_hero && unit->Team() != UnitType::Neutral && &hit.Collider->Object() != ThrowingObject())
			struck.emplace_back(unit);
	if (!struck.empty())
		_hero.CombatManager().SendDamage(*_skill.ConstructDamage(_model.KnockOffDamage), struck);
}

void WebThrowingBehaviour::Send(const DamageObject& hit, IUnit& target) const
{
	const Ref<IUnit> struck = target;
	_hero.CombatManager().SendDamage(hit, {&struck, 1});
}

void WebThrowingBehaviour::Splash(const Vector3& place) const
{
	_hero.CombatManager().TrySendDamage(_skill.ConstructDamage(_model.FallSplashDamage), place);
}

// --- What is thrown

namespace {

// Throws the enemy who hangs on the web.
class WebThrowingEnemyBehaviour final : public WebThrowingBehaviour
{
public:
	WebThrowingEnemyBehaviour(IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& enemy)
		: WebThrowingBehaviour(skill, model), _throwingUnit(enemy)
	{
		_held.SetGravity(enemy, false);
		enemy.Movement().StopMove();
		Stun(enemy, model.EnemyStunnTrigger);
	}

	SceneObject* ThrowingObject() const override { return _throwingUnit ? &_throwingUnit->Body().Transform() : nullptr; }

	Flow<> Throw() override
	{
		if (!_throwingUnit)
			co_return;
		Stun(*_throwingUnit, _model.EnemyRotateToThrowTrigger);
		const float clip = _hero.Animator().SetTrigger(_model.RotateToThrowTrigger);
		const float flight = _hero.Animator().GetDuration(_model.ThrowTrigger);
		const float wholeTurn = clip + flight * _model.ExtraRotationDuration;
		Lift(_model.ThrowHeightCurve, clip + flight);
		const float turn = _model.PullAngle * clip / std::max(wholeTurn, 0.01f);
		co_await Turn(turn, clip, false);

		RemoveWeb();
		if (!_throwingUnit)
			co_return;
		Stun(*_throwingUnit, _model.EnemyFallTrigger);
		_hero.Animator().SetTrigger(_model.ThrowTrigger);
		co_await FlyToLand(flight);
		Land();
		co_await UnlessStopped();
	}

	void OnSkillInterrupt(ThrowStage stage) override
	{
		_held.TakeBack();
		if (!_throwingUnit || stage == ThrowStage::Pull)
			return;
		_throwingUnit->CombatManager().ReactionManager().InterruptAll();
		if (_throwingUnit->Stats().LastHit().Damage) // that hit tells which way he falls
			_throwingUnit->CombatManager().ReactionManager().TryStart(Make<KnockdownReactionData>());
		else
			LetFall(*_throwingUnit);
	}

private:
	float RotateHeight() const override { return _model.RotateHeight; }

	void RotateObjectPreparations() override
	{
		_held.UseLayer(*_throwingUnit, LayerName::Skill);
		_throwingUnit->Movement().StopMove();
		Stun(*_throwingUnit, _model.EnemyRotateLoopTrigger);
	}

	// The enemy comes down and is hit by that, also if he falls from a roof.
	void Land()
	{
		_held.TakeBack();
		_trail.Hide();
		if (!_throwingUnit)
			return;
		_throwingUnit->CombatManager().ReactionManager().InterruptAll();
		const auto fall = _skill.ConstructDamage(_model.FallDamage);
		BeginWithFall(*fall);
		const Vector3 place = _throwingUnit->Body().Position();
		Send(*fall, *_throwingUnit);
		Splash(place);
	}

	const Ref<IUnit> _throwingUnit;
};

// Throws the enemy's weapon at whoever is nearest, perhaps at himself. Afterwards it lies there.
class WebThrowingWeaponBehaviour final : public WebThrowingBehaviour
{
public:
	WebThrowingWeaponBehaviour(IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& holder, WeaponController& weapon)
		: WebThrowingBehaviour(skill, model), _throwingUnit(holder), _weapon(weapon)
	{
		holder.CombatManager().ReactionManager().InterruptAll();
		_held.SetGravity(holder, false);
		holder.Movement().StopMove();
	}

	SceneObject* ThrowingObject() const override { return _weapon ? &_weapon->Object() : nullptr; }

	Flow<> Pull() override
	{
		if (_throwingUnit)
		{
			_throwingUnit->CombatManager().InterruptAll();
			Stun(*_throwingUnit, _model.EnemyPullTrigger, _throwingUnit->Animator().GetDuration(_model.EnemyPullTrigger));
		}
		ThrowWeapon();
		if (_weapon)
			HoldThing(_held, _weapon->Object(), _weapon->Rigidbody.Get());
		co_return;
	}

	Flow<> Throw() override
	{
		const IUnit* target = FindTargetToHit(_hero, _model, nullptr);
		const Ref<SceneObject> goal = target ? target->Skin().GetBone(HumanBone::Chest) : nullptr;
		const float clip = _hero.Animator().SetTrigger(_model.RotateToThrowTrigger);
		const float flight = _hero.Animator().GetDuration(_model.ThrowTrigger);
		Lift(_model.ThrowHeightCurve, clip + flight);
		co_await Turn(_model.PullAngle, clip, false);

		_hero.Animator().SetTrigger(_model.ThrowTrigger);
		RemoveWeb();
		const Ref<SceneObject> thing = ThrowingObject();
		const double end = GameTime() + flight;
		{
			Flows onTheWay;
			onTheWay.Start(StrikeOnTheWay());
			co_await FlyTo(thing, goal, flight, 0.3f);
			co_await Until([&] { return GameTime() >= end; });
		}
		Release(3);
		if (_weapon)
			Splash(_weapon->Object().Position());
		co_await UnlessStopped();
	}

	void OnSkillInterrupt(ThrowStage stage) override
	{
		ThrowWeapon();
		Release(stage == ThrowStage::Pull ? 0 : 1);
	}

private:
	// Hits everybody whom the weapon meets, once.
	Flow<> StrikeOnTheWay()
	{
		constexpr float Reach = 0.5f;
		std::vector<Ref<IUnit>> struck;
		while (_weapon)
		{
			const auto near = GetTargetsInSphere(_weapon->Object().Position(), Reach, struck, _hero.Team());
			for (const Ref<IUnit>& met : near)
				if (met && std::ranges::find(struck, met) == struck.end())
				{
					struck.push_back(met);
					Send(*_skill.ConstructDamage(_model.FallSplashDamage), *met);
					co_await UnlessStopped();
				}
			co_await NextFrame();
		}
	}

	void ThrowWeapon()
	{
		if (_throwingUnit && _weapon && _weapon->IsEquipped())
			_weapon = _throwingUnit->Weapons().DropCurrentWeapon(false, Vector3::Zero, true);
	}

	// The weapon falls, spinning, and away from the hero.
	void Release(float force)
	{
		constexpr float Spin = 10;
		_held.TakeBack();
		_trail.Hide();
		if (!_weapon || !_weapon->Rigidbody)
			return;
		const Vector3 away = (_weapon->Object().Position() - _hero.Body().Position()).Normalized();
		_weapon->Rigidbody->AddImpulse(away * force);
		_weapon->Rigidbody->AddTorque(RandomServiceProvider::GetDefault()->InsideUnitSphere() * Spin);
	}

	const Ref<IUnit> _throwingUnit;
	Ref<WeaponController> _weapon;
};

// Throws a thing that stands ahead at the enemy who hangs on the web.
class WebThrowingEnvironmentBehaviour final : public WebThrowingBehaviour
{
public:
	WebThrowingEnvironmentBehaviour(
		IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& target, ThrowableEnvironment& thing)
		: WebThrowingBehaviour(skill, model), _throwingTargetUnit(target), _environment(thing)
	{
		target.CombatManager().ReactionManager().InterruptAll();
		_held.SetGravity(target, false);
		target.Movement().StopMove();
	}

	SceneObject* ThrowingObject() const override { return _environment ? &_environment->Object() : nullptr; }

	Flow<> Throw() override
	{
		const Ref<SceneObject> goal =
			_throwingTargetUnit ? _throwingTargetUnit->Skin().GetBone(HumanBone::Chest) : nullptr;
		const float clip = _hero.Animator().SetTrigger(_model.RotateToThrowTrigger);
		Lift(_model.ThrowHeightCurve, clip);
		co_await Turn(_model.PullAngle, clip, true);

		RemoveWeb();
		if (goal)
			_hero.Movement().LookAtTarget(goal->Position(), true);
		const float flight = _hero.Animator().SetTrigger(_model.ThrowTrigger);
		const double end = GameTime() + flight;
		_swung.TakeBack();
		co_await FlyUntilItBumps(goal, flight);
		_trail.Hide();
		co_await Until([&] { return GameTime() >= end; });
	}

	void OnSkillInterrupt(ThrowStage stage) override
	{
		_held.TakeBack();
		_swung.TakeBack();
		if (stage != ThrowStage::Pull && _environment && _environment->Rigidbody)
			_environment->Rigidbody->AddImpulse(
				(_environment->Object().Position() - _hero.Body().Position()).Normalized());
	}

private:
	float OneSpinDurationDivider() const override { return 1.5f; }

	void RotateObjectPreparations() override
	{
		HoldThing(_swung, _environment->Object(), _environment->Rigidbody.Get());
	}

	// It bursts at the first thing that it meets. What has met nothing by the end of its way falls on.
	Flow<> FlyUntilItBumps(Ref<SceneObject> goal, float seconds)
	{
		if (!_environment)
			co_return;
		const SceneObject& thing = _environment->Object();
		const Vector3 start = thing.Position();
		bool hasBumped = false;
		const Subscription bump = _environment->CollisionInvoked.Subscribe([&hasBumped] { hasBumped = true; });
		CoroutineContainer way;
		way.Start(FlyTo(_environment->Object(), goal, seconds, 1));
		co_await Until([&] { return hasBumped || !way.IsPlaying(); });
		if (!_environment)
			co_return;
		if (hasBumped)
		{
			_environment->Destroy();
			Splash(thing.Position());
			co_await UnlessStopped();
		}
		else if (seconds > 0)
			FallAndBurst(_skill, *_environment, (thing.Position() - start) * (1 / seconds), _model.FallSplashDamage);
	}

	const Ref<IUnit> _throwingTargetUnit;
	const Ref<ThrowableEnvironment> _environment;
	UnitChanges _swung; // the thing bumps into nothing until it flies
};

} // namespace

std::shared_ptr<WebThrowingBehaviour> MakeWebThrow(
	IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& enemy, ThrowableEnvironment* thing)
{
	WeaponController* weapon = enemy.Weapons().CurrentWeapon();
	switch (model.ThrowTargetType)
	{
		case ThrowTarget::Enemy:
			return std::make_shared<WebThrowingEnemyBehaviour>(skill, model, enemy);
		case ThrowTarget::Weapon:
			return weapon ? std::make_shared<WebThrowingWeaponBehaviour>(skill, model, enemy, *weapon) : nullptr;
		case ThrowTarget::EnvironmentItem:
			return thing ? std::make_shared<WebThrowingEnvironmentBehaviour>(skill, model, enemy, *thing) : nullptr;
	}
	return nullptr;
}

} // namespace rooftop
