#pragma once

#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

namespace rooftop {

class IUnitReaction;
struct DamageObject;

// Real units and the hits of tests/content/combat.
class FightWorld : public UnitWorld
{
protected:
	FightWorld();

	static void Strike(IUnit& who, IUnit& whom, std::string_view hit);
	static std::shared_ptr<DamageObject> NewHit(std::string_view name, IUnit& inflictor);

	static bool Has(const IUnit& unit, UnitAttribute attribute);

	// What it goes through, by name: "Knockdown, FallDown".
	static std::string Reactions(const IUnit& unit);

	// What it went through one after another, looking at it in each frame for so long.
	std::vector<std::string> Watch(const IUnit& unit, float seconds);
};

} // namespace rooftop
