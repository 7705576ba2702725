/*
 * Describes a combo step by its type, icon, count and counter mark.
 */
#include "metagame/core/SkillComboItemData.h"

namespace rooftop {

DESCRIBE(SkillComboItemData, Type, IconId, Count, UseCounter)

} // namespace rooftop
