#include "game/enemies/behaviour/states/EnemyBehaviourTargetLostState.h"

#include "base/random/Random.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/movement/NavMeshMovement.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourTargetLostState)

void EnemyBehaviourTargetLostState::Enter()
{
	Enemy().StopMovementTactic();
	Random& random = Random::OfEngine();
	const Vector2 offsets = Configuration().LastTargetPositionRandomOffsetRange;
	const Vector2 offset = random.InDisc().Normalized() * random.NextFloat(offsets.x, offsets.y);
	const Vector3 place = Data().LastTargetPosition + Vector2Utility::ToVector3(offset);
	_place = Enemy().EnemyMovement().ValidatePoint(Vector2Utility::SetYAxis(place, Unit().Body().Position().y));
	_timeoutTime = Now() + Configuration().EnemyLooseTime;
}

void EnemyBehaviourTargetLostState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	NavMeshMovement& movement = Enemy().EnemyMovement();
	movement.GetNextAgentPosition(_place);
	const bool hasArrived = !movement.IsPathComplete() || Now() > _timeoutTime || movement.Move(_place, true);
	if (hasArrived)
		Unit().Movement().TrySlowStop();
	Data().IsReachPoint = hasArrived;
}

void EnemyBehaviourTargetLostState::Exit()
{
	Data().IsReachPoint = false;
	Data().TargetLostTime = Now();
}

} // namespace rooftop
