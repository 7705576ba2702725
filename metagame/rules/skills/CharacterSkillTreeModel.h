/*
 * Binds the shared tree model to heroes and gives it the CharacterSkillTrees cache, which
 * SkillFactory::Remove empties together with that of the gadgets.
 */
#pragma once

#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/rules/skills/ICharacterSkillTreeModel.h"
#include "metagame/rules/skills/SkillTreeModelBase.h"

namespace rooftop {

class CharacterSkillTreeModel final : public SkillTreeModelBase<ICharacterSkillTreeModel>
{
public:
	CharacterSkillTreeModel(const ICharacterSkillConfiguration& configuration, const ISkillProvider& skills,
		EntityCache& cache)
		: SkillTreeModelBase(configuration, skills, cache.CharacterSkillTrees) {}
};

} // namespace rooftop
