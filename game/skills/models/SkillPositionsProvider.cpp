#include "game/skills/models/SkillPositionsProvider.h"

#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

DESCRIBE_INTERFACE(ISkillPositionsProvider)
DESCRIBE(BehindUnitsBackPositions)

std::optional<Vector3> BehindUnitsBackPositions::GetPosition(
	const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const
{
	for (const Ref<IUnit>& target : foundTargets)
		if (target)
			return GetBehindBackPosition(unit, *target);
	return std::nullopt;
}

} // namespace rooftop
