/*
 * Carries a unit to an object or to another unit: an optional preparation, a turn, a timed way
 * along a curve, and one last move to its end. The base step works out the path and reports
 * progress through two hooks. The version for units turns that progress into a threat level, and
 * deals the damage when the animator raises its hit event. The event may come on the way or during
 * the closing strike; from then on the rest of the way shows no threat.
 */
#include "game/skills/steps/DashStates.h"

#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/models/DashConfig.h"
#include "game/units/AttackThreat.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

namespace {

// How strongly the target is warned during the preparation, and how strongly on the way.
constexpr float ThreatForPreparation = 0.3f;
constexpr float ThreatForLerp = 0.4f;

float SizeOf(const SceneObject& target)
{
	// Without a collider the target counts as a point, and only the dashing unit's own radius
	// keeps a gap.
	auto* collider = target.Find<Collider>();
	return collider ? collider->Bounds().Size().x : 0;
}

} // namespace

DashToTransformState::DashToTransformState(IUnit& unit, const DashConfig& config, SceneObject& target)
	: DashToTransformState(unit, config, target, SizeOf(target))
{
	// If the bounds begin at y 0 and the object's position is at y 1.5, the offset is -1.5.
	if (auto* collider = target.Find<Collider>()) // the place of a thing may be its middle, but he runs to its foot
		_target.SetOffset(Vector3::Up * (collider->Bounds().Min.y - target.Position().y));
}

DashToTransformState::DashToTransformState(IUnit& unit, const DashConfig& config, SceneObject& target, float targetSize)
	: BaseSkillState(unit), _config(config), _target(target), _targetSize(targetSize),
	  _start(unit.Body().Transform().Position())
{
}

Flow<> DashToTransformState::Play()
{
	if (_config.PlayPrepare)
		co_await Prepare();
	// This comes after the preparation, as the target may have moved meanwhile.
	Unit().Movement().LookAtTarget(_target.Position(), true);
	// DashDuration is a factor, not seconds: 0.5 with a returned duration of 1.2 makes a dash of
	// 0.6 seconds.
	const float duration = Unit().Animator().SetTrigger(_config.JumpAnimation) * _config.DashDuration;
	co_await CoroutineExtention::StartLerp(duration, [this](float part) {
		Unit().Body().Transform().SetPosition(PositionAt(part));
		ShowWay(part);
	});
	Unit().Body().MoveTo(PositionAt(1));
}

Flow<> DashToTransformState::Prepare()
{
	const float duration = Unit().Animator().SetTrigger(_config.PrepareAnimation);
	// With a duration of 0 the loop doesn't run, so nothing is divided by zero.
	for (float time = 0; time < duration; time += FrameTime())
	{
		ShowPreparation(time / duration);
		co_await NextFrame();
	}
}

// The start is fixed since construction, but the end is worked out on each call, so the dash
// follows a target that moves.
Vector3 DashToTransformState::PositionAt(float part) { return Lerp(_start, DashTarget(), _config.JumpCurve.Evaluate(part)); }

Vector3 DashToTransformState::DashTarget()
{
	const Vector3 target = _target.Position();
	const Vector3 way = target - Unit().Body().Transform().Position();
	// Both parts grow with the sizes. x draws the end back over the ground towards the unit, and y
	// takes away a share of the height between them. With sizes of 1 and 0.5 and a vector of (1,
	// 0), the dash aims 1.5 before the target, at its height.
	const Vector2 offset = _config.JumpToTargetOffsetVector * (_targetSize + Unit().Body().Radius());
	return target - Vector2Utility::SetYAxis(way, 0).Normalized() * offset.x - Vector3::Up * (way.y * offset.y);
}

DashToUnitWithDamageState::DashToUnitWithDamageState(
	IUnit& unit, const DashConfig& config, std::shared_ptr<const DamageObject> dashDamage, IUnit& target)
	: DashToTransformState(unit, config, target.Body().Transform(), target.Body().Radius()), _targetUnit(target),
	  _dashDamage(std::move(dashDamage))
{
	// HandleAnimationEvent dereferences the damage, so without any it must not be subscribed.
	if (_dashDamage)
		_animatorEvents = unit.Animator().AnimationEvent().Subscribe(
			[this](std::string_view event) { HandleAnimationEvent(event); });
}

Flow<> DashToUnitWithDamageState::Play()
{
	co_await DashToTransformState::Play();
	if (!_config.PlayDamageAnimation)
		co_return;
	const ThreatAnimation strike{_config.DamageAnimation, 1, MinimalThreat + ThreatForPreparation + ThreatForLerp};
	co_await StartThreatAnimation(Unit(), strike, [this] { return _isDamageSend; });
}

void DashToUnitWithDamageState::ShowPreparation(float part) { SetAttackThreatProgress(Unit(), part * ThreatForPreparation); }

void DashToUnitWithDamageState::ShowWay(float part)
{
	// The way goes on at 0.3, where the preparation ended: halfway it shows 0.5 * 0.4 + 0.3 = 0.5,
	// at the end 0.7.
	SetAttackThreatProgress(Unit(), _isDamageSend ? 0 : part * ThreatForLerp + ThreatForPreparation);
}

// Each hit event sends the damage again, so a clip with two of them strikes twice.
void DashToUnitWithDamageState::HandleAnimationEvent(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	const auto whileItStrikes = shared_from_this(); // the blow may end the skill, which would delete this step
	_isDamageSend = true;
	if (_targetUnit)
		_targetUnit->Movement().StopMove();
	Unit().CombatManager().SendDamage(*_dashDamage, {&_targetUnit, 1});
	Unit().State().ResetThreat();
}

} // namespace rooftop
