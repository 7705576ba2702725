/*
 * Picks the units that somebody deals with, by team, by nearness or by place.
 * TryTurnToClosestEnemy() relies on GetClosestUnit(), which chooses from GetAliveTargets(), so
 * these start from the combat manager's list of enemies around. GetTargetsInSphere() asks physics
 * instead and doesn't check whether a unit is alive.
 */
#include "game/combat/Targets.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

std::vector<UnitType> GetTargetTeams(UnitType team, InteractionMode mode)
{
	if (mode == InteractionMode::All)
		return {UnitType::Player, UnitType::Enemy, UnitType::Neutral};
	// True if an enemy asks for friends or anyone else asks for opponents. Player with Opposite
	// compares false == false and gets Enemy; Enemy with Opposite compares true == false and gets
	// the other two.
	if ((team == UnitType::Enemy) == (mode == InteractionMode::Friendly))
		return {UnitType::Enemy};
	return {UnitType::Player, UnitType::Neutral};
}

std::vector<Ref<IUnit>> GetAliveTargets(const IUnit& unit)
{
	std::vector<Ref<IUnit>> alive;
	for (const Ref<IUnit>& target : unit.CombatManager().EnemyAround())
		if (target && !IsDead(*target))
			alive.push_back(target);
	return alive;
}

IUnit* GetClosestUnit(const IUnit& unit, bool isRange)
{
	const float reach = unit.Stats().GetStaticStat(StaticStatsUtility::AttackZRange);
	IUnit* closest = nullptr;
	// The side distance rules units out, the forward distance ranks the rest. With a reach of 1, a
	// unit 3 ahead and 2 aside loses to one 5 ahead and 0.5 aside, unless isRange is set. On a tie
	// the earlier one stays.
	for (const Ref<IUnit>& target : GetAliveTargets(unit))
		if ((isRange || GetSideDistance(unit, *target) <= reach)
			&& (!closest || GetForwardDistance(unit, *target) < GetForwardDistance(unit, *closest)))
			closest = target.Get();
	return closest;
}

IUnit* TryTurnToClosestEnemy(const IUnit& unit, Vector2 validRange, bool isRange)
{
	auto isStillThere = [&](const Ref<IUnit>& target) {
		return target && IsFacingToTarget(unit, target->Body().Position())
			&& IsTargetInCorrectRange(unit, *target, validRange);
	};
	// One target of the last attack that passes all the tests is enough to keep the unit as it
	// stands.
	if (std::ranges::any_of(unit.Stats().LastAttack().Targets, isStillThere))
		return nullptr;
	// validRange counts for the old targets only; the new one may be outside it.
	IUnit* closest = GetClosestUnit(unit, isRange);
	if (closest)
		unit.Movement().LookAtTarget(closest->Body().Position(), true);
	return closest;
}

std::vector<Ref<IUnit>> GetTargetsInSphere(const Vector3& position, float radius,
	std::span<const Ref<IUnit>> excludedTargets, UnitType excludedTeam)
{
	// Neutral differs from both teams below, so both layers are searched then.
	LayerMask layers;
	if (excludedTeam != UnitType::Player)
		layers = layers | Layers::Current().Find(LayerName::Player);
	if (excludedTeam != UnitType::Enemy)
		layers = layers | Layers::Current().Find(LayerName::Enemy);

	std::vector<Ref<IUnit>> targets;
	// Room for 64 colliders, not units: a unit with two takes two places.
	std::array<Collider*, 64> buffer;
	for (Collider* collider : Physics::Current().FindIn(buffer, Volume::Sphere(position, radius), {layers}))
		if (Ref<IUnit> unit = collider->Object().Find<IUnit>();
			unit && std::ranges::find(excludedTargets, unit) == excludedTargets.end())
			targets.push_back(std::move(unit));
	return targets;
}

} // namespace rooftop
