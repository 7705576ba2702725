/*
 * Declares the factory that makes skills for heroes and gadgets alike and keeps them in the shared
 * EntityCache, which must outlive it, as must both configurations.
 */
#pragma once

#include "metagame/rules/skills/ISkillFactory.h"

namespace rooftop {

class ICharacterSkillConfiguration;
class IGadgetSkillConfiguration;
class ISkillConfigurationBase;
struct EntityCache;

class SkillFactory final : public ISkillFactory
{
public:
	SkillFactory(const ICharacterSkillConfiguration& characterSkills,
		const IGadgetSkillConfiguration& gadgetSkills,
		EntityCache& cache)
		: _characterSkills(characterSkills), _gadgetSkills(gadgetSkills), _cache(cache) {}

	// Level 0 can't lower a known skill: if it is at level 2 already, it comes back at level 2.
	std::shared_ptr<Skill> CreateNotObtained(SkillId skillId) override { return Create(skillId, 0); }
	std::shared_ptr<Skill> Create(SkillId skillId, int level) override;
	std::shared_ptr<Skill> Create(std::shared_ptr<SkillState> skillState) override;
	void Remove(SkillId skillId) override;

private:
	// Asks the hero configuration first, then that of the gadgets.
	const ISkillConfigurationBase& ConfigurationOf(SkillId skillId) const;

	const ICharacterSkillConfiguration& _characterSkills;
	const IGadgetSkillConfiguration& _gadgetSkills;
	EntityCache& _cache;
};

} // namespace rooftop
