#pragma once

#include "game/core/TemporaryChanges.h"

#include <span>
#include <string_view>

namespace rooftop {

class IUnit;
struct UnitAttribute;

// What a skill, a reaction, a buff or a weapon changes of a unit for as long as it lasts:
//
//     _changes.Apply(Unit(), UnitAttribute::InAir);
//
// `TemporaryChanges` explains what happens if others want to change the same.
class UnitChanges : public TemporaryChanges
{
public:
	void Apply(IUnit& unit, UnitAttribute attribute);
	void Apply(IUnit& unit, std::span<const UnitAttribute> attributes);
	void Remove(IUnit& unit, UnitAttribute attribute);

	// The layer of its body, by name: "SkillUsing", "TransparentUnit", "OutOfStage" or another.
	void UseLayer(IUnit& unit, std::string_view layer);

	void SetGravity(IUnit& unit, bool isOn);
	void SetIsTrigger(IUnit& unit); // others pass through its body
	void PassThroughDecor();        // lamps, benches and the like stop no player
	void DisableRootMotion(IUnit& unit);
	void DisableMovementInput(IUnit& unit);
	void DisableSkillInput(IUnit& unit);
};

} // namespace rooftop
