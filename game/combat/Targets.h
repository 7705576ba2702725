#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/units/UnitType.h"

#include <span>
#include <vector>

namespace rooftop {

class IUnit;
struct Vector3;

// Which units somebody deals with, seen from his own team. Neutral units are on the player's side.
enum class InteractionMode
{
	Friendly = 0,
	Opposite = 1,
	All = 2,
};
ENUM(InteractionMode, Friendly, Opposite, All)

std::vector<UnitType> GetTargetTeams(UnitType team, InteractionMode mode);

// The living units around that this unit may hit.
std::vector<Ref<IUnit>> GetAliveTargets(const IUnit& unit);

// The one of `GetAliveTargets` who is nearest along the way ahead; null if there is none. Without a gun he must be within arm's
// reach to the side.
IUnit* GetClosestUnit(const IUnit& unit, bool isRange);

// Turns the unit to the closest enemy, unless the one whom it struck last still stands before it. Null if it didn't turn.
IUnit* TryTurnToClosestEnemy(const IUnit& unit, Vector2 validRange, bool isRange);

// All units that the sphere touches, except for the excluded ones and the excluded team (`Neutral` excludes none). A unit with
// two colliders is in the list twice.
std::vector<Ref<IUnit>> GetTargetsInSphere(const Vector3& position, float radius,
	std::span<const Ref<IUnit>> excludedTargets = {}, UnitType excludedTeam = UnitType::Neutral);

} // namespace rooftop
