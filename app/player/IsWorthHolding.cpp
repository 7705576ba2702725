/*
 * Searches the hero's active skills for an enabled one of the family that is triggered by holding
 * and whose energy he can pay.
 */
#include "app/player/IsWorthHolding.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

bool IsWorthHolding(const IUnit& hero, std::string_view family)
{
	return std::ranges::any_of(hero.CombatManager().ActiveSkills().AllSkills(), [&](const auto& skill) {
		// A skill that costs no energy doesn't count.
		return skill->IsEnabled() && skill->Family() == family && skill->UseTrigger() == ButtonState::Hold
			&& skill->HaveToSpendSkillEnergy() && skill->IsEnoughSkillEnergy();
	});
}

} // namespace rooftop
