/*
 * Checks the authored gadgets: each needs a hero and default skills, and those skills must be
 * found in the gadget's own skill set.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

void CheckGadgets(const GameConfig& config, ConfigCheck& check)
{
	check.Define(config.GadgetSet, &GadgetConfig::Id);
	for (const GadgetConfig& gadget : Records(config.GadgetSet))
	{
		check.Require(!gadget.CharacterId.IsMissingOrEmpty(), gadget, "The gadget has no hero.");
		check.NotEmpty(gadget.DefaultSkills);
		// Null when no skill set names this gadget. The test of `skills` below then makes the
		// condition false for each default skill and keeps the null from being dereferenced.
		const auto* skills = FindFirst(config.GadgetsSkillSet, &GadgetSkillSetConfig::GadgetId, gadget.Id);
		for (const SkillId& skill : gadget.DefaultSkills)
			check.Require(skills && FindFirst(skills->Skills, &SkillConfig::Id, skill), skill,
				"The gadget has no such skill.");
	}
}

} // namespace rooftop
