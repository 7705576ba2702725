/*
 * Checks the authored heroes and the records around them. Each hero, hidden or not, is matched
 * against the skill and skin sets that carry its id. Then come the unlock sequences, the hero
 * boxes and the squad and sense records.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/heroes/CharacterUnlockSequenceSetConfig.h"
#include "metagame/config/heroes/HeroBoxConfig.h"
#include "metagame/config/heroes/HeroSenseConfig.h"
#include "metagame/config/heroes/SquadConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"

namespace rooftop {

void CheckHeroes(const GameConfig& config, ConfigCheck& check)
{
	check.NotEmpty(config.CharacterSet);
	check.Define(config.CharacterSet, &CharacterConfig::Id);
	for (const CharacterConfig& hero : Records(config.CharacterSet))
	{
		// GetMaxLevel takes the greatest of these levels, so a hero needs at least one.
		check.NotEmpty(hero.Levels);
		// GetLevelConfig searches by number: with only levels 1 and 3, a request for level 2 would
		// find nothing.
		check.Complete(hero.Levels, &CharacterLevelConfig::Level);
		check.NotEmpty(hero.DefaultSkills);
		// Null if the hero has no skill set; the condition below is then false for each default
		// skill.
		const auto* skills = FindFirst(config.CharactersSkillSet, &CharacterSkillSetConfig::CharacterId, hero.Id);
		for (const SkillId& skill : hero.DefaultSkills)
			check.Require(skills && FindFirst(skills->Skills, &SkillConfig::Id, skill), skill,
				"The hero has no such skill.");
		const auto* skins = FindFirst(config.CharactersSkinSet, &CharacterSkinSetConfig::CharacterId, hero.Id);
		// A hero without a skin set fails here too, because the null test comes first.
		check.Require(skins && FindFirst(skins->CharacterSkinConfigs, &CharacterSkinConfig::Id, hero.DefaultSkin),
			hero.DefaultSkin, "The hero has no such skin.");
	}

	check.Part(config.CharacterUnlockSequenceSet, [&](const CharacterUnlockSequenceSetConfig& set) {
		check.Unique(set.Items, &CharacterUnlockSequenceConfig::Id);
		// GetDefaultUnlockSequence throws if this id leads nowhere.
		check.Require(FindFirst(set.Items, &CharacterUnlockSequenceConfig::Id, set.DefaultSequenceId),
			set.DefaultSequenceId, "There is no such sequence.");
		// A hero may appear once in each sequence, so the same hero in two different sequences is
		// fine.
		for (const CharacterUnlockSequenceConfig& sequence : Records(set.Items))
			check.Unique(sequence.Sequence, &CharacterUnlockSequenceItemConfig::CharacterId);
	});
	// Under Advise, unlike the rules above: HeroBoxConfiguration::GetInfo takes the first match,
	// so it still has an answer when a hero has two boxes.
	check.Advise([&] { check.Unique(config.HeroBoxSet, &HeroBoxConfig::CharacterId); });
	check.Part(config.SquadConfig);
	check.Part(config.HeroSenseConfig);
}

} // namespace rooftop
