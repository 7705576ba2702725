#pragma once

#include "base/ids/UnitId.h"
#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

class IAttributeCondition;
class IUnitAttributesState;

// An attribute that a unit has as long as its other attributes meet the condition.
struct CalculatedUnitAttributeCondition
{
	UnitAttribute Attribute;
	Owned<IAttributeCondition> Condition;

	DESCRIBED(CalculatedUnitAttributeCondition)
};

// Families of skills that may begin while the unit's reactions forbid all others.
struct SkillFamilyAvailabilitySettings
{
	List<std::string> FamilySet = Empty;
	Owned<IUnitCondition> IsAvailable;

	bool CanLaunch(const IUnit& unit, std::string_view family) const;

	DESCRIBED(SkillFamilyAvailabilitySettings)
};

// The rules that hold for all units.
struct UnitSettings
{
	Owned<IUnitCondition> CanTakeDamage;
	Owned<ICanPierceDamageCondition> CanDamagePierce; // which hits count even if the unit can't take damage
	Owned<IUnitCondition> CanRunSkill;
	Owned<IUnitCondition> CanMove;
	List<SkillFamilyAvailabilitySettings> SkillFamilyAvailabilitySet = Empty;
	List<CalculatedUnitAttributeCondition> CalculatedConditions = Empty;

	float MaxFallSpeed = 30;
	float DefaultGravityAcceleration = 20;
	Map<UnitId, float> GravityAccelerations = Empty; // for units that fall in another way

	List<UnitAttribute> AttributesToSaveForCharacter = Empty; // what a revived hero keeps, and the next one takes over
	List<UnitAttribute> AttributesToExcludeForSkin = Empty;   // what the same hero loses in another skin

	// Those of `AttributesToSaveForCharacter` that he has.
	std::vector<UnitAttribute> SavedOf(const IUnitAttributesState& hero) const;

	DESCRIBED(UnitSettings)
};

} // namespace rooftop
