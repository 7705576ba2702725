/*
 * Sends the enemy running to a random point near the last known position of his target, and brakes
 * in time to come to rest there. Entering picks the point and the latest time; the updates run,
 * then slow down, and report the end through `IsReachPoint`. Meanwhile he still looks for targets.
 */
#include "game/enemies/behaviour/states/EnemyBehaviourTargetLostState.h"

#include "base/random/Random.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/NavMeshMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourTargetLostState)

void EnemyBehaviourTargetLostState::Enter()
{
	Enemy().StopMovementTactic();
	Random& random = Random::OfEngine();
	const Vector2 offsets = Configuration().LastTargetPositionRandomOffsetRange;
	const float distance = random.NextFloat(offsets.x, offsets.y);
	// The disc gives only a direction, the range the distance: with a range from 1 to 3 and a draw
	// of 2, he aims 2 units beside the last position.
	const Vector2 offset = random.InDisc().Normalized() * distance;
	const Vector3 place = Data().LastTargetPosition + Vector2Utility::ToVector3(offset);
	_place = Enemy().EnemyMovement().ValidatePoint(Vector2Utility::SetYAxis(place, Unit().Body().Position().y));
	_timeoutTime = GameTime() + Configuration().EnemyLooseTime;
	_isStopping = false;
}

void EnemyBehaviourTargetLostState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	NavMeshMovement& movement = Enemy().EnemyMovement();
	movement.GetNextAgentPosition(_place);
	// Once he brakes he keeps braking. His speed falls meanwhile, so `ShouldStop` alone could turn
	// false again and set him running.
	_isStopping = _isStopping || !movement.IsPathComplete() || ShouldStop();
	if (!_isStopping)
		movement.Move(_place, true);
	// The time limit ends this even if he never comes to a full stop, as `ShouldStop` is true by
	// then.
	Data().IsReachPoint = _isStopping && (Unit().Movement().TrySlowStop() || GameTime() > _timeoutTime);
}

void EnemyBehaviourTargetLostState::OnLightUpdate()
{
	if (_isStopping)
		Unit().Movement().TrySlowStop();
}

// Whether he must slow down now to come to rest where he wants to look around.
bool EnemyBehaviourTargetLostState::ShouldStop() const
{
	const float speed = Unit().State().MoveSpeed();
	const float fading = Unit().Movement().Settings().Stats.MovementSpeedFading;
	// Slowing evenly from 6 by 12 a second takes 0.5 seconds and 6 * 0.5 / 2 = 1.5 units. Without
	// fading he is taken to stop at once, which also avoids dividing by zero.
	const float timeToStop = fading > 0 ? speed / fading : 0;
	const float squaredWay = (_place - Unit().Body().Position()).SquaredLength();
	const float wayToStop = speed * timeToStop / 2;
	// He brakes early enough to stand when time runs out: with a limit of 20 and 0.5 seconds to
	// stop, from just after 19.5.
	return GameTime() + timeToStop > _timeoutTime || squaredWay <= std::max(Unit().Body().Radius(), wayToStop * wayToStop);
}

void EnemyBehaviourTargetLostState::Exit()
{
	// The way back to the spawn point reports through the same flag, so it mustn't stay set.
	Data().IsReachPoint = false;
	Data().TargetLostTime = GameTime();
}

} // namespace rooftop
