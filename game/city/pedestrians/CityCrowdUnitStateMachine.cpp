/*
 * Holds the table of changes between the states of a passer-by, and the conditions it asks. These
 * look at the player, his enemies and the flags in the unit; some of them also set flags, which
 * the states clear again. A collision comes before an enemy, an enemy before a fight to watch, and
 * that before a greeting or the stroll.
 */
#include "game/city/pedestrians/CityCrowdUnitStateMachine.h"

#include "engine/scene/SceneObject.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

// The first line whose condition holds counts.
CityCrowdUnitStateMachine::CityCrowdUnitStateMachine(CityCrowdUnit& unit)
	: _unit(unit), _empty(unit), _initial(unit), _movement(unit), _pointReached(unit), _greeting(unit),
	  _playerCollision(unit), _panic(unit), _curious(unit)
{
	using Mind = CityCrowdUnitStateMachine;

	From(_empty, _initial, &Mind::Always);
	From(_initial, _movement, &Mind::Always);

	From(_movement, _playerCollision, &Mind::IsCollided);
	From(_movement, _panic, &Mind::CanPanic);
	From(_movement, _curious, &Mind::CanBeCurious);
	From(_movement, _greeting, &Mind::CanGreet);
	From(_movement, _pointReached, &Mind::IsPointReached);
	From(_pointReached, _movement, &Mind::Always);

	From(_greeting, _playerCollision, &Mind::IsCollided);
	From(_greeting, _panic, &Mind::CanPanic);
	From(_greeting, _curious, &Mind::CanBeCurious);
	From(_greeting, _movement, &Mind::CannotGreet);

	From(_curious, _playerCollision, &Mind::IsCollided);
	From(_curious, _panic, &Mind::CanPanic);
	From(_curious, _movement, &Mind::HasSeenEnough);

	From(_panic, _playerCollision, &Mind::IsCollided);
	From(_panic, _movement, &Mind::HasCalmedDown);

	// While he staggers, the collision flag bars all three ways out. Once the state has cleared
	// it, the last one is open, so the order decides: he runs if he must, else watches, else
	// strolls on.
	From(_playerCollision, _panic, &Mind::CanPanic);
	From(_playerCollision, _curious, &Mind::CanBeCurious);
	From(_playerCollision, _movement, &Mind::HasRecovered);

	SetState(_empty);
}

bool CityCrowdUnitStateMachine::HasSeenEnough() const { return !_unit.IsWatching; }
bool CityCrowdUnitStateMachine::HasCalmedDown() const { return !_unit.HasEnemyNearby; }
bool CityCrowdUnitStateMachine::HasRecovered() const { return !_unit.IsCollidedWithPlayer; }

// Writes the result back, so that a landing still counts when the player has his feet on the
// ground again. The flag then stays until the collision state clears it or he is initialized anew.
bool CityCrowdUnitStateMachine::IsCollided() const
{
	_unit.IsCollidedWithPlayer = _unit.IsCollidedWithPlayer || IsLandedOn();
	return _unit.IsCollidedWithPlayer;
}

bool CityCrowdUnitStateMachine::IsLandedOn() const
{
	// The same reach serves sideways and upwards: with 2, a player 1.5 to the side and 1.8 above
	// counts, one 2.5 above does not.
	const float reach = _unit.Configuration().PlayerCollisionHeight;
	const IUnit& player = _unit.Player();
	return _unit.SqrDistanceToPlayer <= reach * reach
		&& player.Body().Position().y - _unit.Object().Position().y <= reach
		&& player.State().Attributes().HasAny(UnitAttribute::AirAttributes);
}

// A passer-by who staggers also looks for enemies, and runs as soon as he can.
bool CityCrowdUnitStateMachine::CanPanic() const { return SeesEnemy() && !_unit.IsCollidedWithPlayer; }

// The first living enemy within PanicRadius ends the search and is stored for the panic state. If
// there is none, the flag and the enemy stay as they were.
bool CityCrowdUnitStateMachine::SeesEnemy() const
{
	const Vector3& place = _unit.Object().Position();
	for (const Ref<IUnit>& enemy : _unit.Player().CombatManager().EnemyProvider().AliveEnemies())
		if (Distance(enemy->Body().Position(), place) <= _unit.Configuration().PanicRadius)
		{
			_unit.HasEnemyNearby = true;
			_unit.ClosestEnemy = enemy->Body().Transform();
			return true;
		}
	return false;
}

// SeesFight stores nothing, so here, unlike in CanPanic, the flag may come first and spare the
// search.
bool CityCrowdUnitStateMachine::CanBeCurious() const { return !_unit.IsCollidedWithPlayer && SeesFight(); }

// The player and an enemy with agro must both be within NoticeRadius: with 10, a player 8 metres
// off and such an enemy 12 off are no fight for him.
bool CityCrowdUnitStateMachine::SeesFight() const
{
	const float radius = _unit.Configuration().NoticeRadius;
	const Vector3& place = _unit.Object().Position();
	return _unit.SqrDistanceToPlayer <= radius * radius
		&& std::ranges::any_of(_unit.Player().CombatManager().EnemyProvider().ActiveEnemy(), [&](const auto& enemy) {
			   const IUnit& unit = enemy->Unit();
			   return unit.State().HasAgro() && Distance(unit.Body().Position(), place) <= radius;
		   });
}

// Decides the end of a greeting too, since CannotGreet is its opposite: it is over when the player
// leaves the distance or the angle.
bool CityCrowdUnitStateMachine::CanGreet() const
{
	const CityCrowdUnitConfiguration& settings = _unit.Configuration();
	const Vector3 way = _unit.Player().Body().Position() - _unit.Object().Position();
	return !_unit.HasEnemyNearby && !_unit.IsCollidedWithPlayer && way.Length() <= settings.ViewDistance
		&& Angle(_unit.Object().Forward(), way) <= settings.ViewAngle;
}

} // namespace rooftop
