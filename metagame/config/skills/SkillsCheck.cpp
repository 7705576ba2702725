/*
 * Checks the skill sets of heroes and of gadgets. The public CheckSkills gathers the default
 * skills of all owners, then hands each set to the inner one, which goes through the visible
 * skills and checks their ids, levels, prices and the links between them.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/resources/IPrice.h"

namespace rooftop {

namespace {

// Follows UnlockSkills depth first, looking for a way back to `wanted`. `seen` lets each skill be
// entered once, so the search ends even in a loop that `wanted` isn't part of. With 1 leading to
// 2, 2 to 3 and 3 to 2, it returns false for 1 and true for 2.
bool LeadsTo(SkillId wanted, const SkillConfig& skill, const List<Owned<SkillConfig>>& skills,
	std::unordered_set<SkillId>& seen)
{
	for (const SkillId& next : skill.UnlockSkills)
	{
		if (next == wanted)
			return true;
		// A link to a skill outside this set is a dead end here; the inner CheckSkills reports it
		// on its own.
		const SkillConfig* config = FindFirst(skills, &SkillConfig::Id, next);
		if (config && seen.insert(next).second && LeadsTo(wanted, *config, skills, seen))
			return true;
	}
	return false;
}

using Skills = std::unordered_set<SkillId>;

// What its owner has from the start costs nothing.
void CheckPrices(const SkillConfig& skill, const Skills& owned, ConfigCheck& check)
{
	// The highest level has no next one, so its price isn't checked: of levels 0 to 3, only 0, 1
	// and 2 are.
	for (const SkillLevelConfig& level : Records(skill.Levels))
		if (level.Level < Greatest(skill.Levels, &SkillLevelConfig::Level))
			check.Part(level.LevelUpPrice, [&](const IPrice& price) {
				// Only the step from level 0 may be free, and only for a default skill; its later
				// levels should have a price.
				const bool isOwned = level.Level == 0 && owned.contains(skill.Id);
				check.Advise(isOwned || !price.IsZero(), level.LevelUpPrice, "This costs nothing.");
			});
}

void CheckSkills(const List<Owned<SkillConfig>>& skills, const Skills& owned, ConfigCheck& check)
{
	check.NotEmpty(skills);
	for (const SkillConfig& skill : Records(skills))
	{
		if (skill.IsHidden)
		{
			check.Ignore(skill);
			continue;
		}
		check.Define(skill.Id, ConfigCheck::Another::Refused);
		check.NotEmpty(skill.Levels);
		check.Complete(skill.Levels, &SkillLevelConfig::Level);
		CheckPrices(skill, owned, check);

		std::unordered_set<SkillId> seen;
		check.Require(!LeadsTo(skill.Id, skill, skills, seen), skill.UnlockSkills,
			"These skills lead back to this one.");
		for (const SkillId& next : skill.UnlockSkills)
			check.Require(FindFirst(skills, &SkillConfig::Id, next), next, "Its owner has no such skill.");
	}
}

} // namespace

void CheckSkills(const GameConfig& config, ConfigCheck& check)
{
	// One set serves heroes and gadgets alike, so a skill counts as owned if it is a default of
	// any of them.
	Skills owned;
	for (const CharacterConfig& hero : Records(config.CharacterSet))
		owned.insert(hero.DefaultSkills.begin(), hero.DefaultSkills.end());
	for (const GadgetConfig& gadget : Records(config.GadgetSet))
		owned.insert(gadget.DefaultSkills.begin(), gadget.DefaultSkills.end());
	check.Unique(config.CharactersSkillSet, &CharacterSkillSetConfig::CharacterId);
	for (const CharacterSkillSetConfig& set : Records(config.CharactersSkillSet))
		CheckSkills(set.Skills, owned, check);
	check.Unique(config.GadgetsSkillSet, &GadgetSkillSetConfig::GadgetId);
	for (const GadgetSkillSetConfig& set : Records(config.GadgetsSkillSet))
		CheckSkills(set.Skills, owned, check);
}

} // namespace rooftop
