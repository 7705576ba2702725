/*
 * Moves a pooled shield by setting its position at each update, while an `ObjectLongAttack` on the
 * same object looks for hits. `Throw` must come first, since it sets the catcher, speed and size
 * that the flights read. Then the shield either makes the whole trip by itself, or its owner
 * awaits the single flights and calls `Return`. `Return` undoes what a throw has set up: it shows
 * the carried shield again, ends the subscriptions and gives the object back to its pool.
 */
#include "game/skills/ranged/ThrownShield.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "base/maths/BezierCurve.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/LongAttacks.h"
#include "game/core/GameTime.h"
#include "game/core/UntilItEnds.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectPreset.h"
#include "studio/pools/PoolsManager.h"
#include "studio/time/SlowMotion.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ThrowShieldSkillModel, ActiveSkillModel, ShieldBonePath, ShieldPath, SkinnedPoolableElementPreset, ShieldSpeed,
	LongAttackCheckTime, LookAtAngle, ShieldMoveAnimationEvent, AnimatorTriggerInfo, TrailEffectPreset, Damage)
DESCRIBE_DERIVED(ThrownShield, Component)

void ThrowShieldSkillModel::Check() const { AssertUtils::Greater(ShieldSpeed, "ShieldSpeed", 0, "0"); }

float GetAngleTo(const IUnit& unit, const Vector3& point)
{
	return SignedAngle(unit.Body().Forward(), point - unit.Body().Position(), Vector3::Up);
}

ThrownShield* ThrownShield::Throw(IUnit& unit, const ThrowShieldSkillModel& model)
{
	const UnitSkin& skin = unit.Skin();
	const SceneObject* arm = skin.GetBone(model.ShieldBonePath);
	SceneObject* carried = skin.GetBone(model.ShieldPath);
	const Ref<PoolsManager> pools = PoolsManager::Instance();
	// Checked before anything is taken from the pool or hidden, so that a failure here leaves the
	// unit as it was.
	if (!arm || !carried || !pools)
		return nullptr;
	auto* element = pools->RetrieveElement<SimplePoolableElement>(
		model.SkinnedPoolableElementPreset.GetPreset(skin.CharacterSkinId()), [&](SimplePoolableElement& taken) {
			taken.Object().Place(arm->Position(), carried->Rotation());
			// The carried shield's world scale becomes a local one, so the sizes match as long as
			// the new parent isn't scaled itself.
			taken.Object().SetLocalScale(carried->WorldScale());
		});
	ThrownShield* shield = element ? element->Object().Find<ThrownShield>() : nullptr;
	if (!shield)
		return nullptr;
	// A pooled shield keeps its fields between flights, so each throw has to set them anew.
	shield->_catcher = unit;
	shield->_carried = carried;
	shield->_speed = model.ShieldSpeed;
	shield->_size = model.Damage.Collider.Size;
	carried->SetActive(false);
	shield->_trail.Show(unit, model.TrailEffectPreset, model.TrailEffectPreset ? model.TrailEffectPreset->Lifetime : 0);
	if (EffectPoolableElement* trail = shield->_trail.Effect())
	{
		trail->Object().SetParent(&shield->Object());
		trail->Object().SetLocalPosition(Vector3::Zero);
	}
	return shield;
}

void ThrownShield::Return()
{
	// The subscriptions must end before the shield lies in the pool, or a new hero would become
	// the catcher of a shield that nobody threw. The carried shield is shown before the reference
	// to it is dropped.
	_trail.Hide();
	_nextHero.End();
	_throwEnd.End();
	if (auto* attack = Object().Find<ObjectLongAttack>())
		attack->StopCheckHit();
	if (_carried)
		_carried->SetActive(true);
	_carried = nullptr;
	_catcher = nullptr;
	Object().Find<SimplePoolableElement>()->ReturnToPool();
}

void ThrownShield::Update()
{
	// There is no hand if the catcher is gone or if its skin lacks that bone.
	if (!Hand())
		Return();
}

SceneObject* ThrownShield::Hand() const { return _catcher ? _catcher->Skin().GetBone(HumanBone::LeftHand) : nullptr; }

// --- By itself

Task<> ThrownShield::FlyThereAndBack(IActiveSkill& skill, Flight flight)
{
	// The component stays on the object for later flights, so its settings are written each time
	// and `Return` stops it.
	auto& attack = Object().FindOrAdd<ObjectLongAttack>();
	attack.MaxTimeSinceLastHit = flight.SparedFor;
	attack.StartCheckHit(*_catcher, flight.Hit, GetTargetTeams(_catcher->Team(), InteractionMode::Opposite));
	// Only a shield thrown by the player's current hero passes to the next one; shields of other
	// units keep their catcher.
	if (_players->Player() == _catcher.Get())
		_nextHero = _players->OnSpawnPlayer().Subscribe([this](IUnit& hero) { _catcher = hero; });
	// The first status other than `Running` starts the countdown. The subscription then ends, so
	// that later changes don't start a second one.
	_throwEnd = skill.OnSetStatus().Subscribe([this](SkillStatus status) {
		if (status == SkillStatus::Running)
			return;
		Flows().Start(GiveUp());
		_throwEnd.End();
	});
	return Flows().Start(UntilItEnds(Fly(std::move(flight)), "ThrownShield", [this](bool) { Return(); }));
}

Flow<> ThrownShield::Fly(Flight flight)
{
	// It starts at the arm bone, so it is first brought to the hand, at the model's speed and not
	// at that of the flight.
	co_await FlyToHand(_speed);
	if (flight.Curve)
		co_await FlyInCurveTo(flight.Target, *flight.Curve);
	else
		co_await FlyTo(flight.Target, flight.Speed);
	co_await NextPhysicsStep(); // physics must find the shield at the target, however fast it flies
	co_await NextFrame();
	co_await FlyToHand(flight.Speed);
}

Flow<> ThrownShield::GiveUp()
{
	constexpr float DestroyShieldDelay = 3;
	co_await RealSecondsOfPlay(DestroyShieldDelay);
	Return();
}

// --- Its way

Flow<> ThrownShield::FlyTo(TargetPositionProvider target, float speed)
{
	// The target is asked for its position at every update, so the shield follows one that moves.
	while (GetCloserTo(target.Position(), speed))
		co_await NextUpdate();
}

Flow<> ThrownShield::FlyToHand(float speed)
{
	while (Hand() && GetCloserTo(Hand()->Position(), speed))
		co_await NextUpdate();
}

// Moves the shield a step. False once it has arrived.
bool ThrownShield::GetCloserTo(const Vector3& goal, float speed)
{
	// It has arrived within one step or a third of its size, whichever is less. At 20 metres a
	// second and 0.02 seconds a frame, a step is 0.4; with a size of 0.9 the limit is 0.3. From
	// 0.35 away it is moved right onto the goal, and the next call returns false.
	const float step = speed * FrameTime();
	if (Distance(Object().Position(), goal) <= std::min(step, _size / 3))
		return false;
	Object().SetPosition(MoveTowards(Object().Position(), goal, step));
	return true;
}

Flow<> ThrownShield::FlyInCurveTo(TargetPositionProvider target, Vector2 curve)
{
	if (!_catcher)
		co_return;
	const Vector3 start = Object().Position();
	const Vector3 right = _catcher->Body().Transform().Right();
	const Vector3 aside = GetAngleTo(*_catcher, target.Position()) < 0 ? -right : right;
	// Both control points are measured from the start. With a curve of (2, 3) and a target to the
	// left, they lie 2 metres ahead and 3 metres to the left of it.
	BezierCurve way{start, start + _catcher->Body().Forward() * curve.x, start + aside * curve.y, target.Position()};
	// Fixed once: 24 metres at 12 metres a second take 2 seconds. If the target runs away
	// meanwhile, the shield flies faster, not longer. A way of no length skips the loop, and with
	// it the division by `duration`.
	const float duration = way.Length(30) / _speed;
	for (float time = 0; time < duration; time += FrameTime())
	{
		way.End = target.Position();
		Object().SetPosition(way.At(time / duration));
		co_await NextUpdate();
	}
}

} // namespace rooftop
