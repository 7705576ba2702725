#include "game/skills/webs/WebTargetFinder.h"

#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"

#include <algorithm>
#include <array>
#include <limits>

namespace rooftop {

static bool IsBetween(float value, float first, float second)
{
	return value >= std::min(first, second) && value <= std::max(first, second);
}

IUnit* FindWebTarget(const IUnit& unit, Vector2 findRange, Vector2 stageRange)
{
	static const std::array down{UnitAttribute::Dead, UnitAttribute::Dying, UnitAttribute::Laying};
	IUnit* best = nullptr;
	float least = std::numeric_limits<float>::max();
	for (const Ref<IUnit>& target : GetAliveTargets(unit))
	{
		const Vector3 place = target->Body().Position();
		const float aside = GetSideDistance(unit, *target);
		if (IsFacingToTarget(unit, place) != (findRange.x > 0) || aside >= least
			|| !IsBetween(GetForwardDistance(unit, *target), std::abs(findRange.x), std::abs(findRange.y))
			|| !IsBetween(place.x, stageRange.x, stageRange.y) || target->State().Attributes().HasAny(down))
			continue;
		best = target.Get();
		least = aside;
	}
	return best;
}

} // namespace rooftop
