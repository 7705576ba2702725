#pragma once

#include "base/ids/GadgetFamilyId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "base/records/List.h"

#include <memory>

namespace rooftop {

class IGadgetConfiguration;
struct GadgetState;

class Gadget
{
public:
	Gadget(std::shared_ptr<GadgetState> state, const IGadgetConfiguration& configuration);

	const std::shared_ptr<GadgetState>& State() const { return _state; }
	GadgetId Id() const;
	bool IsExists() const;           // false if it was taken out of the game; the rest is an error then
	GadgetFamilyId FamilyId() const; // a hero carries one gadget of each family
	const List<SkillId>& DefaultSkills() const;
	SkillId FirstDefaultSkill() const;

private:
	std::shared_ptr<GadgetState> _state;
	const IGadgetConfiguration* _configuration;
};

} // namespace rooftop
