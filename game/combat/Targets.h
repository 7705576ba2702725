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

// Whom somebody deals with. Neutral units are on the player's side.
enum class InteractionMode
{
	Friendly = 0,
	Opposite = 1,
	All = 2,
};
ENUM(InteractionMode, Friendly, Opposite, All)

std::vector<UnitType> GetTargetTeams(UnitType team, InteractionMode mode);

// Those around the unit whom it may hit and who are alive.
std::vector<Ref<IUnit>> GetAliveTargets(const IUnit& unit);

// The one of them who is the least way ahead; null if there is none. Without a gun he must stand within arm's reach to the
// side.
IUnit* GetClosestUnit(const IUnit& unit, bool isRange);

// Turns to him, unless somebody whom it struck last still stands before it. Null if it didn't turn.
IUnit* TryTurnToClosestEnemy(const IUnit& unit, Vector2 validRange, bool isRange);

// All whom the sphere touches but these, and but those of the given team if that is the player's or the enemies'. One with
// two colliders is there twice.
std::vector<Ref<IUnit>> GetTargetsInSphere(const Vector3& position, float radius,
	std::span<const Ref<IUnit>> excludedTargets = {}, UnitType excludedTeam = UnitType::Neutral);

} // namespace rooftop
