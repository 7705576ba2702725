/*
 * Implements two charges built on the same means: a long attack is switched on for the run and off
 * after it. The hero's run only steers the unit by input until its time is over, while the enemy's
 * run places the unit along a straight line measured beforehand. The enemy also listens for
 * contacts from the moment of use, and a wall he meets is remembered in _wallX, which his run
 * reads in each frame. Both skills stop the long attack in FinalizeSkill too, for a run that is
 * cut short.
 */
#include "game/skills/melee/RageRunSkill.h"

#include "base/AssertUtils.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/LongAttacks.h"
#include "game/combat/UnitConditionPreset.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(RageRunWithInputSkillModel, ActiveSkillModel, StartRunAnimation, RunAnimation, StopRunAnimation, TurnSpeed,
	LongAttackDamage, RunTime, EvadeTime, RunInterruptCondition)
MAKES(RageRunWithInputSkillModel, RageRunWithInputSkill)
DESCRIBE_DERIVED(RageRunSkillModel, ActiveSkillModel, LongAttack, MaxTimeSinceLastHit, PreparationAnimationSpeed,
	RunningDistance, RunningDuration, BeginAnimation, RunAnimation, TurnAnimation, Zone, Wave)
MAKES(RageRunSkillModel, RageRunFromTokenSkill)

void RageRunSkillModel::Check() const
{
	// Both values are divisors: the speed in WindUp, the distance in Run.
	AssertUtils::Greater(PreparationAnimationSpeed, "PreparationAnimationSpeed", 0, "0");
	AssertUtils::Greater(RunningDistance, "RunningDistance", 0, "0");
}

// --- The hero

Flow<> RageRunWithInputSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	// Runs beside the rest, so the evading time counts from the end of the turn and covers the
	// start animation as well.
	Meanwhile(Evade());
	co_await StartTrigger(_model.StartRunAnimation);
	Unit().Animator().SetTrigger(_model.RunAnimation);
	// The last value is fixed here; the enemy's charge passes MaxTimeSinceLastHit in its place.
	StartLongAttack(Unit(), ConstructDamage(_model.LongAttackDamage), InteractionMode::Opposite, 0.3f);
	co_await Run();
	StopLongAttack(Unit());
	Unit().Animator().SetTrigger(_model.StopRunAnimation);
}

Flow<> RageRunWithInputSkill::Evade()
{
	UnitChanges meanwhile;
	meanwhile.Apply(Unit(), UnitAttribute::Evading);
	co_await Seconds(_model.EvadeTime);
}

Flow<> RageRunWithInputSkill::Run()
{
	for (float time = 0; time < _model.RunTime; time += FrameTime())
	{
		if (IsStopped())
			Interrupt(); // the skill ends without its last animation
		co_await NextFrame();
		Turn();
	}
}

bool RageRunWithInputSkill::IsStopped() const
{
	// Without a preset, or with a preset that holds no condition, the run lasts its full time.
	const auto& condition = _model.RunInterruptCondition;
	return condition && condition->Condition && condition->Condition->IsPassed(Unit());
}

void RageRunWithInputSkill::Turn()
{
	SceneObject& body = Unit().Body().Transform();
	// At 90 degrees a second, a stick at 0.5 and a frame of 0.02 seconds turn him by 0.9 degrees.
	const float degrees = _model.TurnSpeed * _input.Input().Value().x * FrameTime();
	body.SetRotation(body.Rotation() * Quaternion::FromAxis(Vector3::Up, degrees));
}

void RageRunWithInputSkill::FinalizeSkill() { StopLongAttack(Unit()); }

// --- Enemies

void RageRunFromTokenSkill::OnUse(ButtonState button)
{
	const auto& lastHit = Unit().Stats().LastHit().Damage;
	// Without a target of his own he charges at whoever hit him last.
	if (!Target() && lastHit)
		TryInitTarget(lastHit->Inflictor.Get());
	if (!Target())
		return Interrupt(); // nobody to run at
	// A wall may report itself as a trigger or as a collision, so both lead to HitWall. The
	// handlers hold this skill's pointer and are ended in FinalizeSkill.
	_touch = Unit().Body().TriggerInvoked().Subscribe([this](SceneObject& other) { HitWall(other); });
	_bump = Unit().Body().CollisionEnterInvoked().Subscribe([this](SceneObject& other) { HitWall(other); });
	TargetFromTokenSkill::OnUse(button);
}

Flow<> RageRunFromTokenSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await WindUp();
	_wave.Show(Unit(), _model.Wave, _model.RunningDuration);
	StartLongAttack(Unit(), ConstructFinalDamage(_model.LongAttack), InteractionMode::All, _model.MaxTimeSinceLastHit);
	Unit().Animator().SetTrigger(_model.RunAnimation);
	co_await Run();
	// ShowThreat sets the threat in each frame of the run, so it has to be cleared once the run is
	// over.
	Unit().State().ResetThreat();
	StopLongAttack(Unit());
	co_await StartTrigger(_model.TurnAnimation);
}

Flow<> RageRunFromTokenSkill::WindUp()
{
	const float speed = _model.PreparationAnimationSpeed;
	Unit().Animator().SetAnimatorSpeed(speed);
	// The zone is stretched with the animation: a lifetime of 2 seconds at speed 0.5 is shown for
	// 4.
	_zone.Show(Unit(), _model.Zone, _model.Zone ? _model.Zone->Lifetime / speed : 0);
	ThreatAnimation windUp{.AttackTrigger = _model.BeginAnimation, .DurationModifier = 1 / speed};
	co_await StartThreatAnimation(Unit(), std::move(windUp));
	// Without this the run would keep the speed of the preparation.
	Unit().Animator().SetAnimatorSpeed(1);
}

Flow<> RageRunFromTokenSkill::Run()
{
	SceneObject& body = Unit().Body().Transform();
	const Vector3 start = body.Position();
	const float way = FreeWay();
	const Vector3 end = start + Unit().Body().Forward() * way;
	// Keeps the speed the same on a shorter way: 4 free metres of 10, at 0.5 seconds for the
	// whole, take 0.2 seconds. With no way free the loop is skipped and he stays where he is.
	const float duration = way / _model.RunningDistance * _model.RunningDuration;
	for (float time = 0; time < duration;)
	{
		co_await NextFrame();
		ShowThreat();
		Vector3 place = Lerp(start, end, time / duration);
		// After a wall was met, x stays fixed while y and z still follow the line until the time
		// is over.
		place.x = _wallX.value_or(place.x);
		body.SetPosition(place);
		time += FrameTime();
	}
}

float RageRunFromTokenSkill::FreeWay() const
{
	const IUnitBody& body = Unit().Body();
	const auto wall = Physics::Current().CastRay(
		{body.ColliderCenter(), body.Forward()}, _model.RunningDistance, Unit().Movement().Settings().WalkableLayer);
	// The ray starts at the centre of the body, so its radius is taken off: a wall at 6 metres and
	// a radius of 0.5 leave 5.5. Closer than the radius gives 0, not a step back.
	return wall ? std::max(wall->Distance - body.Radius(), 0.0f) : _model.RunningDistance;
}

void RageRunFromTokenSkill::ShowThreat() const
{
	constexpr Vector2 MinMaxThreatDistance{30, -1};
	if (Target())
		SetDistanceThreat(Unit(), DistanceBetweenCenters(Unit(), *Target()), MinMaxThreatDistance);
}

void RageRunFromTokenSkill::HitWall(const SceneObject& wall)
{
	// Only the first contact counts, and only with an object of the stage layer that he is facing;
	// others leave the run as it is.
	if (!_wallX && wall.Layer() == Layers::Current().Find(LayerName::Stage) && IsFacingToTarget(Unit(), wall.Position()))
		_wallX = Unit().Body().Transform().Position().x;
}

void RageRunFromTokenSkill::AnimatorEventsListener(std::string_view event)
{
	ICombatManager& combat = Unit().CombatManager();
	if (event == AnimatorEventsConfig::CheckForHitEnd)
		StopLongAttack(Unit());
	else if (event == AnimatorEventsConfig::CheckForHit)
		if (const auto hit = ConstructFinalDamage(_model.LongAttack); !combat.GetPotentialTargets(*hit, Unit().Body().Position()).empty())
			combat.TrySendDamage(hit);
}

void RageRunFromTokenSkill::FinalizeSkill()
{
	_touch.End();
	_bump.End();
	// A value left over would pin the next charge to the old wall's x.
	_wallX.reset();
	StopLongAttack(Unit());
	_zone.Hide();
	_wave.Hide();
	Unit().Animator().SetAnimatorSpeed(1);
}

} // namespace rooftop
