/*
 * Works out the places an enemy walks to, mostly as seen from his target. Each moving tactic
 * answers ChoosePlace with a point, built from a starting position, a direction and a distance.
 * KeepDistance also judges whether a place is still good and when to move again, and RandomMove
 * adds a pause that ends by game time. Configs are held by reference, so they must outlive the
 * tactics.
 */
#include "game/enemies/tactics/MovementTactics.h"

#include "base/maths/Quaternion.h"
#include "base/random/RandomUtility.h"
#include "game/core/GameTime.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/CircleAreasUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

// From the target to the enemy, on the ground, of length 1.
static Vector3 WayFrom(const IUnit& target, const IUnit& enemy)
{
	// The height goes before the length is set to 1. Otherwise an enemy on a roof would get a way
	// that is shorter on the ground, and his places would lie too near.
	return Vector2Utility::SetYAxis(enemy.Body().Position() - target.Body().Position(), 0).Normalized();
}

// The target's place at the enemy's height.
static Vector3 PlaceOf(const IUnit& target, const IUnit& enemy)
{
	return Vector2Utility::SetYAxis(target.Body().Position(), enemy.Body().Position().y);
}

static float HorizontalDistance(const Vector3& place, const IUnit& target)
{
	return Vector2Utility::ToHorizontalVector2(target.Body().Position() - place).Length();
}

void IdleTactic::OnLightUpdate() { Unit().Movement().TrySlowStop(); }

// --- KeepDistance

KeepDistanceTactic::KeepDistanceTactic(EnemyController& enemy, const KeepDistanceTacticConfig& config)
	: PlaceTactic(enemy, config), _config(config)
{
}

Vector3 KeepDistanceTactic::ChoosePlace(const IUnit& target)
{
	const Vector2 allowed = _config.AllowedDistance;
	const float distance = HorizontalDistanceBetweenCenters(Unit(), target);
	// The nearer bound wins. With 4 and 8 allowed, an enemy at 10 is 6 away from the first and 2
	// from the second, so he goes to 8, on his own side of the target.
	const bool isFirstNearer = std::abs(distance - allowed.x) < std::abs(distance - allowed.y);
	return PlaceOf(target, Unit()) + WayFrom(target, Unit()) * (isFirstNearer ? allowed.x : allowed.y);
}

bool KeepDistanceTactic::IsGoodPlace(const Vector3& place, const IUnit& target) const
{
	// ChoosePlace puts the place right on a bound, where a rounding error alone could make it
	// count as bad.
	constexpr float rounding = 0.05f;
	const float distance = HorizontalDistance(place, target);
	return Vector2Utility::Min(_config.AllowedDistance) - rounding <= distance
		&& distance <= Vector2Utility::Max(_config.AllowedDistance) + rounding;
}

// The tolerance is the distance at which a unit counts as having arrived.
bool KeepDistanceTactic::IsRested(const IUnit& target) const
{
	const float distance = HorizontalDistanceBetweenCenters(Unit(), target);
	// A radius of 0.25 gives a tolerance of 0.5, so with 4 to 8 allowed he moves again below 3.5
	// or above 8.5. Without it, a unit that stopped a little short would set off again.
	const float tolerance = std::sqrt(Unit().Body().Radius());
	return distance < Vector2Utility::Min(_config.AllowedDistance) - tolerance
		|| distance > Vector2Utility::Max(_config.AllowedDistance) + tolerance;
}

// --- LostTarget

LostTargetMovementTactic::LostTargetMovementTactic(EnemyController& enemy, const LostTargetMovementTacticConfig& config)
	: PlaceTactic(enemy, config), _config(config)
{
}

Vector3 LostTargetMovementTactic::ChoosePlace(const IUnit& target)
{
	// Normalized, so that DistanceRange alone decides how far away the place is.
	const Vector2 way = RandomServiceProvider::GetDefault()->InsideUnitCircle().Normalized();
	return PlaceOf(target, Unit()) + Vector2Utility::ToVector3(way * RandomUtility::GetRandom(_config.DistanceRange));
}

// --- RandomMove

RandomMoveTactic::RandomMoveTactic(EnemyController& enemy, const RandomMoveTacticConfig& config)
	: PlaceTactic(enemy, config), _config(config)
{
}

Vector3 RandomMoveTactic::ChoosePlace(const IUnit& target)
{
	constexpr int attempts = 20;
	const Ring targetRing{PlaceOf(target, Unit()), _config.TargetAreasRadius};
	const Ring unitRing{Unit().Body().Position(), _config.UnitAreasRadius};
	const auto place = CircleAreasUtility::TryFindRandomPointInIntersectionOfRings(targetRing, unitRing, attempts);
	// If no common point was found, the unit's own ring is ignored: he goes to the y radius around
	// the target, on his side of it.
	return place.value_or(targetRing.Center + WayFrom(target, Unit()) * _config.TargetAreasRadius.y);
}

void RandomMoveTactic::BeginRest()
{
	_allowedMoveTime = GameTime() + RandomUtility::GetRandom(_config.StayInPointDuration);
}

bool RandomMoveTactic::IsPausing() const { return GameTime() < _allowedMoveTime; }

// --- Retreat

RetreatMovementTactic::RetreatMovementTactic(EnemyController& enemy, const RetreatMovementTacticConfig& config)
	: PlaceTactic(enemy, config), _config(config)
{
}

Vector3 RetreatMovementTactic::ChoosePlace(const IUnit& target)
{
	const bool isRight = RandomServiceProvider::GetDefault()->Value() >= 0.5f;
	const float angle = RandomUtility::GetRandom(_config.AngleRange);
	// A range of 10 to 30 turns the way by 10 to 30 or by -10 to -30. The distance then counts
	// from the target, not from the unit.
	const Vector3 way = Quaternion::FromAxis(Vector3::Up, isRight ? angle : -angle) * DirectionTo(target, Unit());
	return target.Body().Position() + way * RandomUtility::GetRandom(_config.DistanceRange);
}

// --- RunAway

Vector3 RunAwayMovementTactic::ChoosePlace(const IUnit& target)
{
	constexpr float step = 3;
	return Unit().Body().Position() + WayFrom(target, Unit()) * step;
}

} // namespace rooftop
