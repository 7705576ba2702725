/*
 * Binds the shared tree model to gadgets and gives it the GadgetSkillTrees cache, so that gadget
 * trees are kept apart from those of heroes.
 */
#pragma once

#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/skills/IGadgetSkillTreeModel.h"
#include "metagame/rules/skills/SkillTreeModelBase.h"

namespace rooftop {

class GadgetSkillTreeModel final : public SkillTreeModelBase<IGadgetSkillTreeModel>
{
public:
	GadgetSkillTreeModel(const IGadgetSkillConfiguration& configuration, const ISkillProvider& skills,
		EntityCache& cache)
		: SkillTreeModelBase(configuration, skills, cache.GadgetSkillTrees) {}
};

} // namespace rooftop
