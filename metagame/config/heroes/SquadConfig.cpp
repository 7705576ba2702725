/*
 * Names the fields of the squad record for DESCRIBE.
 */
#include "metagame/config/heroes/SquadConfig.h"

namespace rooftop {

DESCRIBE(SquadConfig, MembersAmountLimit, SkillEnergyIncomeScale, ChangeEffect, AvailableToInterruptFamilies)

} // namespace rooftop
