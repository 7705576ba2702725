/*
 * Describes the settings that hold for all units and answers two questions from them: whether a
 * skill family may start in spite of a ban, and which attributes a hero keeps.
 */
#include "game/units/UnitSettings.h"

#include "engine/assets/ContentRule.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/IUnitAttributesState.h"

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
	// The condition is asked only for a listed family. A listed family without a condition can't
	// launch.
	return std::ranges::find(FamilySet, family) != FamilySet.end() && IsAvailable && IsAvailable->IsPassed(unit);
}

// The result follows the order of the settings' list, not the order in which the hero got them.
std::vector<UnitAttribute> UnitSettings::SavedOf(const IUnitAttributesState& hero) const
{
	std::vector<UnitAttribute> saved;
	for (UnitAttribute attribute : AttributesToSaveForCharacter)
		if (hero.Has(attribute))
			saved.push_back(attribute);
	return saved;
}

} // namespace rooftop
