/*
 * Builds the lookup tables for skins and skills from a filled root and hands them out, with an
 * empty set as the fallback.
 */
#include "metagame/config/GameConfigIndexes.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"

namespace rooftop {

DESCRIBE(GameConfigIndexes)

GameConfigIndexes::GameConfigIndexes(const GameConfig& config)
	: Skins(config.CharactersSkinSet),
	CharacterSkills(config.CharactersSkillSet, &CharacterSkillSetConfig::CharacterId),
	GadgetSkills(config.GadgetsSkillSet, &GadgetSkillSetConfig::GadgetId) {}

const GameConfigIndexes& GameConfigIndexes::Of(const GameConfig& config)
{
	// Static because a reference to it is returned; all roots without indexes share it.
	static const GameConfigIndexes none;
	return config.Indexes ? *config.Indexes : none;
}

void GameConfig::BuildIndexes()
{
	// The new indexes are complete before the assignment replaces the old ones.
	Indexes = Make<GameConfigIndexes>(*this);
}

} // namespace rooftop
