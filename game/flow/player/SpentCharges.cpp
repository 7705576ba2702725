/*
 * Carries used charges from one body of a hero to his next: Keep notes them by hero and skill key,
 * HandOn finds them again and passes on the charges with the time gone by since. Keep has to run
 * on the old body before HandOn runs on the new one.
 */
#include "game/flow/player/SpentCharges.h"

#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/IResumesCharges.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

void SpentCharges::Keep(IUnit& hero)
{
	const UnitId id = hero.Stats().Preset().Id;
	const auto keep = [&](const IHasChargesSkill& skill, std::string_view key, double since) {
		// A full skill needs no note; 2.5 of 3 charges does.
		if (skill.GetCurrentCharges() < static_cast<float>(skill.MaxCharges()))
			_spent.push_back({id, std::string(key), skill.GetCurrentCharges(), since});
	};
	// Old notes go first, or HandOn would resume a skill twice, once with outdated charges.
	std::erase_if(_spent, [&](const Spent& spent) { return spent.Hero == id; });
	hero.CombatManager().InterruptAll(); // some moves cost their charge at the end
	for (const auto& skill : hero.CombatManager().ActiveSkills().AllSkills())
		keep(*skill, skill->Key(), GameTime());
	for (const auto& skill : hero.CombatManager().PassiveSkills().Skills())
		if (const auto* charged = dynamic_cast<const IChargesPassiveSkill*>(skill.get()))
			keep(*charged, skill->Key(), GameTime() - charged->GetCurrentCooldown());
}

void SpentCharges::HandOn(IUnit& hero)
{
	const auto resume = [&](auto& skill) {
		for (const Spent& spent : _spent)
			if (spent.Hero == hero.Stats().Preset().Id && spent.Skill == skill.Key())
				if (auto* resuming = dynamic_cast<IResumesCharges*>(&skill))
					resuming->ResumeCharges(spent.Charges, static_cast<float>(GameTime() - spent.Since));
	};
	for (const auto& skill : hero.CombatManager().ActiveSkills().AllSkills())
		resume(*skill);
	for (const auto& skill : hero.CombatManager().PassiveSkills().Skills())
		resume(*skill);
}

} // namespace rooftop
