/*
 * Searches by gadget or by skill, told apart by the type of the id; a skill is first traced to its
 * gadget, then found the same way.
 */
#pragma once

#include "metagame/rules/gadgets/IGadgetProvider.h"

namespace rooftop {

class ICharacterProvider;
class IGadgetSkillConfiguration;

class GadgetProvider final : public IGadgetProvider
{
public:
	GadgetProvider(const ICharacterProvider& heroes, const IGadgetSkillConfiguration& skills)
		: _heroes(heroes), _skills(skills) {}

	std::optional<Gadget> Find(GadgetId gadgetId) const override;
	std::optional<Gadget> Find(SkillId skillId) const override;

private:
	const ICharacterProvider& _heroes;
	const IGadgetSkillConfiguration& _skills;
};

} // namespace rooftop
