/*
 * Measures how long a configuration takes to index its skills, and how fast a facade finds one of
 * them. SkilledHeroes fills a configuration and is also its provider, so no game has to be
 * started.
 */
#include "bench/Bench.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

#include <string>
#include <unordered_map>

using namespace rooftop;

namespace {

struct SkilledHeroes : IGameConfigProvider
{
	SkilledHeroes()
	{
		for (int hero = 0; hero < 10; ++hero)
		{
			std::string name = "Hero" + std::to_string(hero);
			auto& set = Config.CharactersSkillSet.Add(Make<CharacterSkillSetConfig>());
			set->CharacterId = CharacterId(name);
			for (int skill = 0; skill < 20; ++skill)
				set->Skills.Add(Make<SkillConfig>())->Id = SkillId(name + "Skill" + std::to_string(skill));
		}
		// Comes after the lists are filled, since the indexes are built from what they hold.
		Config.BuildIndexes();
	}

	GameConfig& Get() override { return Config; }

	GameConfig Config;
};

} // namespace

BENCH(Config)
{
	SkilledHeroes heroes;
	// Ten heroes with 20 skills each make the 200.
	Measure("build the indexes of the configuration, each skill", [&] { heroes.Config.BuildIndexes(); }, 200);

	// Holds the icons of the same skills, so both sides look for the same one.
	std::unordered_map<std::string, SpriteAssetId> icons;
	for (const auto& set : heroes.Config.CharactersSkillSet)
		for (const auto& skill : set->Skills)
			icons.emplace(skill->Id.View(), skill->IconId);
	CharacterSkillConfiguration skills(heroes);
	SkillId id("Hero7Skill7");
	std::string text = "Hero7Skill7";
	Compare("ask a facade for a skill's icon (peer: a map by std::string)", [&] { Keep(skills.GetIconId(id)); },
		[&] { Keep(icons.find(text)->second); });
}
