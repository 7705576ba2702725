/*
 * Answers from the unit's state alone: health of 0 or less settles it, otherwise the dead
 * attributes decide.
 */
#include "game/units/IsDead.h"

#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

bool IsDead(const IUnit& unit)
{
	return unit.State().Health().Value() <= 0 || unit.State().Attributes().HasAny(UnitAttribute::DeadAttributes);
}

} // namespace rooftop
