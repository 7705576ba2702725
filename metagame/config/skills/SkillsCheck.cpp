#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

namespace {

bool LeadsTo(SkillId wanted, const SkillConfig& skill, const List<Owned<SkillConfig>>& skills,
	std::unordered_set<SkillId>& seen)
{
	for (const SkillId& next : skill.UnlockSkills)
	{
		if (next == wanted)
			return true;
		const SkillConfig* config = FindFirst(skills, &SkillConfig::Id, next);
		if (config && seen.insert(next).second && LeadsTo(wanted, *config, skills, seen))
			return true;
	}
	return false;
}

void CheckSkills(const List<Owned<SkillConfig>>& skills, ConfigCheck& check)
{
	check.NotEmpty(skills);
	for (const SkillConfig& skill : Records(skills))
	{
		if (skill.IsHidden)
		{
			check.Ignore(skill);
			continue;
		}
		check.Define(skill.Id);
		check.NotEmpty(skill.Levels);
		check.Consecutive(skill.Levels, &SkillLevelConfig::Level, 0);
		for (const SkillLevelConfig& level : Records(skill.Levels))
			if (level.Level < Greatest(skill.Levels, &SkillLevelConfig::Level))
				check.Part(level.LevelUpPrice);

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
	check.Unique(config.CharactersSkillSet, &CharacterSkillSetConfig::CharacterId);
	for (const CharacterSkillSetConfig& set : Records(config.CharactersSkillSet))
		CheckSkills(set.Skills, check);
	check.Unique(config.GadgetsSkillSet, &GadgetSkillSetConfig::GadgetId);
	for (const GadgetSkillSetConfig& set : Records(config.GadgetsSkillSet))
		CheckSkills(set.Skills, check);
}

} // namespace rooftop
