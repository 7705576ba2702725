/*
 * Offers two ways to a gadget that differ in effect: by id it makes new state and adds skills, by
 * state it changes nothing.
 */
#pragma once

#include "metagame/rules/gadgets/IGadgetFactory.h"

namespace rooftop {

class IGadgetConfiguration;
class ISkillSetProvider;

class GadgetFactory final : public IGadgetFactory
{
public:
	GadgetFactory(const IGadgetConfiguration& configuration, const ISkillSetProvider& skillSet)
		: _configuration(configuration), _skillSet(skillSet) {}

	Gadget Create(GadgetId gadgetId) override;
	Gadget Create(std::shared_ptr<GadgetState> gadgetState) override;

private:
	const IGadgetConfiguration& _configuration;
	const ISkillSetProvider& _skillSet;
};

} // namespace rooftop
