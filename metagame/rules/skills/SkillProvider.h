/*
 * Declares the lookup of skills by id, by hero or by gadget. The type of the owner id picks the
 * overload, and with it the configuration that lists the skills; both then share ObtainedOf.
 */
#pragma once

#include "base/records/List.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

class ICharacterSkillConfiguration;
class IGadgetSkillConfiguration;
class ISkillSetProvider;

class SkillProvider final : public ISkillProvider
{
public:
	SkillProvider(const ICharacterSkillConfiguration& characterSkills,
		const IGadgetSkillConfiguration& gadgetSkills,
		const ISkillSetProvider& skillSet)
		: _characterSkills(characterSkills), _gadgetSkills(gadgetSkills), _skillSet(skillSet) {}

	std::shared_ptr<Skill> Get(SkillId skillId) const override;
	std::shared_ptr<Skill> Find(SkillId skillId) const override;
	std::vector<std::shared_ptr<Skill>> GetAllObtainedSkills(GadgetId gadgetId) const override;
	std::vector<std::shared_ptr<Skill>> GetAllObtainedSkills(CharacterId characterId) const override;

private:
	std::vector<std::shared_ptr<Skill>> ObtainedOf(const List<SkillId>& skillIds) const;

	const ICharacterSkillConfiguration& _characterSkills;
	const IGadgetSkillConfiguration& _gadgetSkills;
	// Held as the provider and not as a set, so that each lookup can fetch the set again.
	const ISkillSetProvider& _skillSet;
};

} // namespace rooftop
