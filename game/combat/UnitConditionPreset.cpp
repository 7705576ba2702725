/*
 * Lists the preset's single field, its condition, for the record description.
 */
#include "game/combat/UnitConditionPreset.h"

namespace rooftop {

DESCRIBE(UnitConditionPreset, Condition)

} // namespace rooftop
