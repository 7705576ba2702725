/*
 * Lets the enemy stroll between random places while he listens as keenly as in a fight. Each
 * update looks for targets, picks a new place if the time for it has come, and walks on towards
 * the current one. If no place was found, he stands still until the next pick.
 */
#include "game/enemies/behaviour/states/EnemyBehaviourLookAroundState.h"

#include "base/random/Random.h"
#include "engine/navigation/Navigation.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/TargetDetection.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/NavMeshMovement.h"
#include "game/units/IUnit.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourLookAroundState)

std::optional<Vector3> EnemyBehaviourLookAroundState::FindPlace() const
{
	const EnemyBehaviourConfiguration& configuration = Configuration();
	const Navigation& navigation = Navigation::Current();
	const AreaMask walkable = NavigationAreas::Current().Mask({"Walkable"});
	const IUnitBody& body = Unit().Body();
	Random& random = Random::OfEngine();
	// Kept from one try to the next: each failed try turns him further from where he looks, so a
	// blocked way ahead is gradually left.
	Vector3 way = body.Forward();
	for (int i = 0; i < configuration.WanderTargetRetries; ++i)
	{
		way += Vector2Utility::SetYAxis(random.InSphere(), 0) * configuration.WanderRate;
		// Back to length 1, so that the distance alone decides how far he goes.
		way = way.Normalized();
		const float distance = random.NextFloat(configuration.WanderMinDistance, configuration.WanderMaxDistance);
		const Vector3 place = body.Position() + way * distance;
		// Only tests that walkable ground is near; the place itself is returned, not the nearest
		// point. With agents 2 high, the ground may be up to 4 away.
		if (navigation.FindNearest(place, 2 * navigation.Settings().AgentHeight, walkable))
			return place;
	}
	return std::nullopt;
}

void EnemyBehaviourLookAroundState::OnUpdate()
{
	DetectTarget(Enemy(), Attention::Fighting);
	if (GameTime() >= _nextPlaceTime)
	{
		_place = FindPlace();
		// Counted from the pick, not from the arrival, so a long walk can be cut short by the next
		// place.
		_nextPlaceTime = GameTime() + Random::OfEngine().NextFloat(Configuration().WanderMinPauseDuration,
			Configuration().WanderMaxPauseDuration);
	}
	NavMeshMovement& movement = Enemy().EnemyMovement();
	if (!_place || movement.Move(*_place, false))
		movement.StopMovement();
}

} // namespace rooftop
