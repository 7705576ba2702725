/*
 * Lists the record's fields by name, apart from their declaration in the header.
 */
#include "game/missions/DebugMissionUnitGroup.h"

namespace rooftop {

DESCRIBE(DebugMissionUnitGroup, UnitId, Count, OverrideUnitHealth, UnitHealth)

} // namespace rooftop
