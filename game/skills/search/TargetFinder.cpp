/*
 * Picks one target from the living ones and keeps it until it fails the validity check. Target is
 * the entry for repeated use: it tests the kept unit and runs Find only when that fails. Find
 * drops invalid candidates first, then makes one pass for those the unit faces and, if allowed,
 * another for the rest.
 */
#include "game/skills/search/TargetFinder.h"

#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

IUnit* TargetFinder::Target()
{
	// With nobody found the target stays null, so the next call searches again. A unit given by
	// SetTarget is held to the same check.
	if (!IsTargetValid(_target.Get()))
		_target = Find();
	return _target.Get();
}

bool TargetFinder::IsTargetValid(const IUnit* unit) const
{
	return unit && (!_settings.Condition || _settings.Condition->IsPassed(*unit))
		&& (!_settings.OnlyGrounded || unit->State().IsOnGround()) && IsInStage(*unit, _settings.StageRange)
		&& !unit->State().Attributes().Has(UnitAttribute::Dead);
}

IUnit* TargetFinder::Find() const
{
	std::vector<Ref<IUnit>> candidates = GetAliveTargets(_unit);
	std::erase_if(candidates, [this](const Ref<IUnit>& unit) { return !IsTargetValid(unit.Get()); });
	IUnit* ahead = Find(candidates, true);
	// Reads as (ahead || ForwardOnly) ? ahead : the second pass, so with ForwardOnly and nobody
	// ahead the result is null.
	return ahead || _settings.ForwardOnly ? ahead : Find(candidates, false);
}

IUnit* TargetFinder::Find(std::span<const Ref<IUnit>> candidates, bool isAhead) const
{
	const float widest = _settings.IsRangeSkill ? 1000 : _unit.Stats().GetStaticStat(StaticStatsUtility::HitZRange);
	IUnit* best = nullptr;
	float least = 0;
	for (const Ref<IUnit>& unit : candidates)
	{
		const float forward = GetForwardDistance(_unit, *unit);
		const float aside = GetSideDistance(_unit, *unit);
		if (IsFacingToTarget(_unit, unit->Body().Position()) != isAhead || aside >= widest
			|| !Vector2Utility::IsBetween(_settings.ForwardRange, forward))
			continue;
		// Take one unit 2 ahead and 1 aside, and another 4 ahead and 0.5 aside. A range skill
		// takes the second, since 0.5 < 1; otherwise the first wins with 2 < 4. Equal values keep
		// the earlier candidate.
		const float way = _settings.IsRangeSkill ? aside : forward;
		if (!best || way < least)
		{
			best = unit.Get();
			least = way;
		}
	}
	return best;
}

bool IsInStage(const IUnit& unit, Vector2 stageRange)
{
	return stageRange == Vector2() || Vector2Utility::IsBetween(stageRange, unit.Body().Position().x);
}

std::vector<Ref<IUnit>> SelectTargetsOnDistance(std::span<const Ref<IUnit>> units, Vector2 distance)
{
	const auto hasPartner = [&](const Ref<IUnit>& unit) {
		return std::ranges::any_of(units, [&](const Ref<IUnit>& other) {
			return Vector2Utility::IsBetween(distance, DistanceBetweenColliders(*unit, *other));
		});
	};
	// An empty list ends here too, because none_of is true for it.
	if (std::ranges::none_of(units, hasPartner))
		return {};
	return {units.begin(), units.end()};
}

} // namespace rooftop
