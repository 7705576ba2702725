#include "game/units/UnitSettings.h"

#include "engine/assets/ContentRule.h"
#include "game/units/IAttributeCondition.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CalculatedUnitAttributeCondition, Attribute, Condition)
DESCRIBE(SkillFamilyAvailabilitySettings, FamilySet, IsAvailable)
RULE(SkillFamilyAvailabilitySettings, FamilySet, Names("button"))
DESCRIBE(UnitSettings, CanTakeDamage, CanDamagePierce, CanRunSkill, CanMove, SkillFamilyAvailabilitySet,
	CalculatedConditions, MaxFallSpeed, DefaultGravityAcceleration, GravityAccelerations,
	AttributesToSaveForCharacter, AttributesToExcludeForSkin)

bool SkillFamilyAvailabilitySettings::CanLaunch(const IUnit& unit, std::string_view family) const
{
	return std::ranges::find(FamilySet, family) != FamilySet.end() && IsAvailable && IsAvailable->IsPassed(unit);
}

} // namespace rooftop
