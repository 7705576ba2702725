/*
 * Answers which hero owns a skill and which skills a hero has. The constructor hands the base a
 * pointer to the CharacterSkills member, so Index() and all inherited lookups work on the heroes'
 * skills.
 */
#include "metagame/config/skills/CharacterSkillConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfigIndexes.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

CharacterSkillConfiguration::CharacterSkillConfiguration(IGameConfigProvider& provider)
	: SkillConfigurationBase(provider, &GameConfigIndexes::CharacterSkills) {}

CharacterId CharacterSkillConfiguration::GetOwnerId(SkillId skillId) const
{
	AssertUtils::NotEmpty(skillId, "skillId");
	return Found(Index().FindOwnerId(skillId), "Can't find {0} with id {1}", "CharacterId", skillId);
}

const List<SkillId>& CharacterSkillConfiguration::GetAllSkills(CharacterId ownerId) const
{
	AssertUtils::NotEmpty(ownerId, "ownerId");
	// Fails only for a hero without a skill set; a set with no visible skills gives an empty list.
	return Found(Index().FindSkillIds(ownerId), "Can't find {0} for character {1}", "SkillId", ownerId);
}

const List<SkillId>& CharacterSkillConfiguration::GetAllUltimates(CharacterId ownerId) const
{
	AssertUtils::NotEmpty(ownerId, "ownerId");
	// A hero without ultimates gets an empty list too.
	return Found(Index().FindUltimateSkillIds(ownerId), "Can't find {0} for character {1}", "SkillId", ownerId);
}

} // namespace rooftop
