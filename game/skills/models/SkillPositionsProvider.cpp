/*
 * Collects a position behind each target that still exists. Targets that are gone are skipped, so
 * the result can be shorter than the input and its indexes needn't match.
 */
#include "game/skills/models/SkillPositionsProvider.h"

#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

DESCRIBE_INTERFACE(ISkillPositionsProvider)
DESCRIBE(BehindUnitsBackPositions)

std::vector<Vector3> BehindUnitsBackPositions::GetPosition(
	const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const
{
	std::vector<Vector3> places;
	for (const Ref<IUnit>& target : foundTargets)
		if (target)
			places.push_back(GetBehindBackPosition(unit, *target));
	return places;
}

} // namespace rooftop
