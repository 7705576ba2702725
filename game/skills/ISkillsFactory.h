#pragma once

#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"

namespace rooftop {

class Container;
class IUnit;
struct UnitPreset;

struct UnitSkills
{
	std::shared_ptr<IActiveSkillsManager> Active;
	std::shared_ptr<IPassiveSkillsManager> Passive;
	std::shared_ptr<ISkillTaskManager> Tasks;
};

// Gives units the skills that they fight with; `ISkillFactory` makes those that players buy. First there are managers without
// any, which the unit's `ICombatManager` shows to everybody; then they are filled, and a skill may look for the others of its
// unit.
class ISkillsFactory
{
public:
	virtual ~ISkillsFactory() = default;

	// `services` are the unit's own.
	virtual UnitSkills Create(IUnit& unit, const UnitPreset& preset, Container& services) = 0;

	// With the skills of its kind; for the player's unit also with those that he has bought.
	virtual void Fill(IUnit& unit, const UnitPreset& preset) = 0;
};

} // namespace rooftop
