/*
 * Answers skill lookups from the skill set, which is fetched anew on each call. Single skills are
 * looked up by id; the lists for a hero or a gadget start from the ids in its configuration and
 * keep those that the set has.
 */
#include "metagame/rules/skills/SkillProvider.h"

#include "base/AssertUtils.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSet.h"

namespace rooftop {

// Makes a skill that isn't obtained if there is none yet, where Find gives null.
std::shared_ptr<Skill> SkillProvider::Get(SkillId skillId) const
{
	return _skillSet.Get().FindOrCreateNotObtainedSkill(skillId);
}

std::shared_ptr<Skill> SkillProvider::Find(SkillId skillId) const
{
	return _skillSet.Get().FindSkill(skillId);
}

std::vector<std::shared_ptr<Skill>> SkillProvider::GetAllObtainedSkills(GadgetId gadgetId) const
{
	AssertUtils::NotEmpty(gadgetId, "gadgetId");
	return ObtainedOf(_gadgetSkills.GetAllSkills(gadgetId));
}

std::vector<std::shared_ptr<Skill>> SkillProvider::GetAllObtainedSkills(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return ObtainedOf(_characterSkills.GetAllSkills(characterId));
}

std::vector<std::shared_ptr<Skill>> SkillProvider::ObtainedOf(const List<SkillId>& skillIds) const
{
	SkillSet skills = _skillSet.Get();
	std::vector<std::shared_ptr<Skill>> obtained;
	// HasSkill is asked first because FindSkill can also give a skill that was asked for but not
	// obtained. The order of the ids stays: if the first and third of three are obtained, the
	// result is those two in that order.
	for (const SkillId& skillId : skillIds)
		if (skills.HasSkill(skillId))
			obtained.push_back(skills.FindSkill(skillId));
	return obtained;
}

} // namespace rooftop
