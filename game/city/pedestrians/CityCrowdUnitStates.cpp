/*
 * Carries out what a passer-by does in each state: Enter picks an animation and often a goal for
 * the agent, the updates watch over it, and Exit tidies up. The states do not choose their
 * successor. They clear flags in the unit, such as IsCollidedWithPlayer, HasEnemyNearby and
 * IsWatching, and the state machine takes that as the sign to move on.
 */
#include "game/city/pedestrians/CityCrowdUnitStates.h"

#include "engine/animation/Animator.h"
#include "engine/frame/FrameLoop.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/NpcNavmeshUtility.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(CityCrowdUnitEmptyState)
DESCRIBE_INTERFACE(CityCrowdUnitInitialState)
DESCRIBE_INTERFACE(CityCrowdUnitMovementState)
DESCRIBE_INTERFACE(CityCrowdUnitPointReachedState)
DESCRIBE_INTERFACE(CityCrowdUnitGreetingState)
DESCRIBE_INTERFACE(CityCrowdUnitPlayerCollisionState)
DESCRIBE_INTERFACE(CityCrowdUnitPanicState)
DESCRIBE_INTERFACE(CityCrowdUnitCuriousState)

namespace {

const Clock& Time() { return FrameLoop::Current().Time(); }

} // namespace

// --- What all share

const CityCrowdUnitConfiguration& CityCrowdUnitAbstractState::Configuration() const { return _unit.Configuration(); }
const Vector3& CityCrowdUnitAbstractState::Position() const { return _unit.Object().Position(); }
Vector3 CityCrowdUnitAbstractState::PlayerPosition() const { return _unit.Player().Body().Position(); }
void CityCrowdUnitAbstractState::Animate(AnimatorKey trigger) const { _unit.Animator->SetTrigger(trigger); }

void CityCrowdUnitAbstractState::GoTo(const Vector3& destination, float speed) const
{
	NavigationAgent& agent = *_unit.Agent;
	agent.Speed = speed;
	// Stand may have stopped the agent before, and with a new goal alone it would stay stopped.
	agent.IsStopped = false;
	agent.SetDestination(destination);
}

void CityCrowdUnitAbstractState::Stand() const
{
	_unit.Agent->ResetPath();
	_unit.Agent->IsStopped = true;
}

bool CityCrowdUnitAbstractState::HasArrived(float distance) const
{
	const NavigationAgent& agent = *_unit.Agent;
	// As long as the path is still being sought, the remaining distance says nothing about the new
	// goal.
	return !agent.IsPathPending() && agent.RemainingDistance() <= distance;
}

void CityCrowdUnitAbstractState::TurnTo(const Vector3& place) const
{
	const Vector3 way = Vector2Utility::SetYAxis(place - Position(), 0);
	// Somebody exactly above or below him gives no direction to look in.
	if (way == Vector3::Zero)
		return;
	SceneObject& object = _unit.Object();
	const float step = Configuration().AngularSpeed * Time().DeltaTime();
	object.SetRotation(RotateTowards(object.Rotation(), Quaternion::Look(way), step));
}

// --- Nothing happens

void CityCrowdUnitInitialState::Enter()
{
	_unit.Animator->SetBool("IsFemale", Configuration().IsFemale);
	Animate("Idle");
}

// Where there is no pavement, he sets out for the middle of the world.
void CityCrowdUnitMovementState::Enter()
{
	const CityCrowdUnitConfiguration& settings = Configuration();
	const Vector3 next = NpcNavmeshUtility::TryGetRandomWalkablePosition(
		Position(), settings.PossibleWalkDistance, settings.SampleRadius).value_or(Vector3::Zero);
	GoTo(next, settings.WalkSpeed);
	Animate("Walk");
}

bool CityCrowdUnitMovementState::IsPointReached() const { return HasArrived(Configuration().DistanceToCompletePath); }

// The table leads from here back to the stroll without a condition, so this is only a short stop
// before Enter there picks a new goal.
void CityCrowdUnitPointReachedState::Enter() { Animate("Idle"); }

// --- Because of the player

void CityCrowdUnitGreetingState::Enter() { Animate("Greeting"); }

void CityCrowdUnitPlayerCollisionState::Enter()
{
	if (_unit.Player().State().Attributes().HasAny(UnitAttribute::AirAttributes))
	{
		Animate("CollisionTop");
		_collisionExitTime = Time().Time() + Configuration().PlayerAirCollisionStateDuration;
		return;
	}
	const float side = SignedAngle(_unit.Object().Forward(), PlayerPosition() - Position(), Vector3::Up);
	// A player straight ahead gives an angle of 0 and counts as left.
	Animate(side > 0 ? "CollisionRight" : "CollisionLeft");
	_collisionExitTime = Time().Time() + Configuration().PlayerGroundCollisionStateDuration;
}

void CityCrowdUnitPlayerCollisionState::OnUpdate()
{
	if (Time().Time() >= _collisionExitTime)
		_unit.IsCollidedWithPlayer = false;
}

// The ways out in the table need a cleared flag anyway; this is for a stagger that is cut short
// when he is hidden.
void CityCrowdUnitPlayerCollisionState::Exit() { _unit.IsCollidedWithPlayer = false; }

// --- Because of a fight

void CityCrowdUnitPanicState::Enter()
{
	// Opens the roads before RunAway asks for a path, so that the path may lead across them.
	_unit.Agent->Areas = NavigationAreas::Current().Mask({"Walkable", "Road"});
	RunAway();
}

void CityCrowdUnitPanicState::RunAway() const
{
	const Vector3 enemy = _unit.ClosestEnemy->Position();
	const Vector3 way = (Position() - enemy).Normalized();
	// The goal is measured from the enemy: if he stands 3 metres from him and LeavePanicRadius is
	// 20, he has 17 to run. That radius must be larger than PanicRadius, or he would still be too
	// near on arrival.
	GoTo(enemy + way * Configuration().LeavePanicRadius, Configuration().RunSpeed);
	Animate("Run");
}

void CityCrowdUnitPanicState::OnUpdate()
{
	if (!HasArrived(_unit.Agent->Radius))
		return;
	const Ref<SceneObject>& enemy = _unit.ClosestEnemy;
	// The enemy may have gone since the panic began, hence the check. If he is still there and has
	// followed, the run starts again from where both are now.
	if (enemy && Distance(enemy->Position(), Position()) < Configuration().PanicRadius)
		return RunAway();
	_unit.HasEnemyNearby = false;
	Animate("Idle");
}

void CityCrowdUnitPanicState::Exit()
{
	Stand();
	// Without this he would keep the roads open for his later strolls.
	_unit.Agent->Areas = NavigationAreas::Current().Mask({"Walkable"});
}

void CityCrowdUnitCuriousState::Enter()
{
	_unit.IsWatching = true;
	// The same state object serves for one fight after another, so the end of the last one must be
	// forgotten.
	_isFightFinished = false;
	GoToWatch();
}

void CityCrowdUnitCuriousState::GoToWatch()
{
	const Vector3 player = PlayerPosition();
	const Vector3 way = (Position() - player).Normalized();
	// WatchRadius.y is the distance he runs to, WatchRadius.x the one at which the fight has come
	// too near. With 5 and 12, he runs to 12 metres from the player, and again once the middle of
	// the fight is within 5.
	GoTo(player + way * Configuration().WatchRadius.y, Configuration().RunSpeed);
	Animate("Run");
	_isMovingToPosition = true;
}

bool CityCrowdUnitCuriousState::IsInFight(const IUnit& enemy) { return enemy.State().HasAgro(); }

Vector3 CityCrowdUnitCuriousState::GetPointOfInterest() const
{
	Vector3 sum = PlayerPosition();
	// The player counts as the first, so the divisor is never 0. With him at x 0 and two fighting
	// enemies at 3 and 6, the middle is at 3.
	int count = 1;
	for (const Ref<IUnit>& enemy : _unit.Player().CombatManager().EnemyProvider().AliveEnemies())
	{
		if (!IsInFight(*enemy))
			continue;
		sum += Vector2Utility::SetYAxis(enemy->Body().Position(), Position().y);
		++count;
	}
	return sum / static_cast<float>(count);
}

void CityCrowdUnitCuriousState::OnLightUpdate()
{
	if (!_isMovingToPosition || !HasArrived(_unit.Agent->Radius))
		return;
	// Lets the arrival count once for each run; otherwise every update would trigger the animation
	// anew.
	_isMovingToPosition = false;
	Stand();
	Animate("Watch");
}

void CityCrowdUnitCuriousState::OnUpdate()
{
	OnLightUpdate();
	if (!_isMovingToPosition)
	{
		const Vector3 fight = GetPointOfInterest();
		TurnTo(fight);
		if (Distance(fight, Position()) <= Configuration().WatchRadius.x)
			GoToWatch();
	}
	const auto isInFight = [](const Ref<IUnit>& enemy) { return IsInFight(*enemy); };
	if (!_isFightFinished && std::ranges::none_of(_unit.Player().CombatManager().EnemyAround(), isInFight))
	{
		_isFightFinished = true;
		_fightFinishTime = Time().Time();
		Animate("WatchWin");
	}
	// The cheering lasts for a set time: if the fight ended at second 40 and the duration is 3,
	// the first full update from 43 on lets him go.
	if (_isFightFinished && Time().Time() - _fightFinishTime >= Configuration().WinFightAnimationDuration)
		_unit.IsWatching = false;
}

void CityCrowdUnitCuriousState::Exit()
{
	// Needed when a collision or panic ends the watching early, before OnUpdate has cleared the
	// flag.
	_unit.IsWatching = false;
	Stand();
}

} // namespace rooftop
