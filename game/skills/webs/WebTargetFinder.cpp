/*
 * Picks one enemy from the living targets in a single pass, keeping the one with the least side
 * distance among those who pass the tests.
 */
#include "game/skills/webs/WebTargetFinder.h"

#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

#include <array>
#include <limits>

namespace rooftop {

IUnit* FindWebTarget(const IUnit& unit, Vector2 findRange, Vector2 stageRange)
{
	static const std::array down{UnitAttribute::Dead, UnitAttribute::Dying, UnitAttribute::Laying};
	IUnit* best = nullptr;
	float least = std::numeric_limits<float>::max();
	for (const Ref<IUnit>& target : GetAliveTargets(unit))
	{
		const Vector3 place = target->Body().Position();
		const float aside = GetSideDistance(unit, *target);
		// The sign of findRange.x chooses the side, and the distances are then compared without
		// signs: {-2, -8} looks behind the unit, between 2 and 8. When two stand equally far
		// aside, the first one found stays.
		if (IsFacingToTarget(unit, place) != (findRange.x > 0) || aside >= least
			|| !Vector2Utility::IsBetween({std::abs(findRange.x), std::abs(findRange.y)}, GetForwardDistance(unit, *target))
			|| !Vector2Utility::IsBetween(stageRange, place.x) || target->State().Attributes().HasAny(down))
			continue;
		best = target.Get();
		least = aside;
	}
	return best;
}

} // namespace rooftop
