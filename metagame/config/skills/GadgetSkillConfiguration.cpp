/*
 * Answers which gadget owns a skill and which skills a gadget has. The constructor picks the
 * GadgetSkills index, on which the inherited lookups then work as well.
 */
#include "metagame/config/skills/GadgetSkillConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfigIndexes.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

GadgetSkillConfiguration::GadgetSkillConfiguration(IGameConfigProvider& provider)
	: SkillConfigurationBase(provider, &GameConfigIndexes::GadgetSkills) {}

GadgetId GadgetSkillConfiguration::GetOwnerId(SkillId skillId) const
{
	AssertUtils::NotEmpty(skillId, "skillId");
	return Found(Index().FindOwnerId(skillId), "Can't find {0} with id {1}", "GadgetId", skillId);
}

const List<SkillId>& GadgetSkillConfiguration::GetAllSkills(GadgetId ownerId) const
{
	AssertUtils::NotEmpty(ownerId, "ownerId");
	// Only a gadget without a skill set fails; an empty set gives an empty list.
	return Found(Index().FindSkillIds(ownerId), "Can't find {0} for gadget {1}", "SkillConfig", ownerId);
}

} // namespace rooftop
