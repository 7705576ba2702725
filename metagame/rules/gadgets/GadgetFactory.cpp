/*
 * Makes gadgets, either new ones by id or wrappers around saved state.
 */
#include "metagame/rules/gadgets/GadgetFactory.h"

#include "base/AssertUtils.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/rules/gadgets/Gadget.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/state/GadgetSetState.h"

namespace rooftop {

// For a gadget the player didn't have: it also adds the default skills to the skill set. The
// caller must store the state, as GadgetSet::AddGadget does.
Gadget GadgetFactory::Create(GadgetId gadgetId)
{
	AssertUtils::NotEmpty(gadgetId, "gadgetId");
	auto state = std::make_shared<GadgetState>();
	state->Id = gadgetId;
	Gadget gadget = Create(std::move(state));
	SkillSet skills = _skillSet.Get();
	for (const SkillId& skillId : gadget.DefaultSkills())
		skills.AddSkill(skillId);
	return gadget;
}

// Only wraps the record, so it can be called at each read without giving skills again.
Gadget GadgetFactory::Create(std::shared_ptr<GadgetState> gadgetState)
{
	return Gadget(std::move(gadgetState), _configuration);
}

} // namespace rooftop
