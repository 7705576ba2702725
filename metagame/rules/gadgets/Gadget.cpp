/*
 * Answers questions about one gadget. Only the id comes from the saved state; the rest is looked
 * up in the configuration by that id each time, so nothing configured is copied here.
 */
#include "metagame/rules/gadgets/Gadget.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/state/GadgetSetState.h"

namespace rooftop {

Gadget::Gadget(std::shared_ptr<GadgetState> state, const IGadgetConfiguration& configuration)
	: _state(std::move(state)), _configuration(&configuration)
{
	// Checks the member, since the parameter is empty after the move.
	AssertUtils::NotNull(_state, "gadgetState");
}

GadgetId Gadget::Id() const { return _state->Id; }
bool Gadget::IsExists() const { return _configuration->IsExists(Id()); }
GadgetFamilyId Gadget::FamilyId() const { return _configuration->GetFamily(Id()); }
const List<SkillId>& Gadget::DefaultSkills() const { return _configuration->GetDefaultSkills(Id()); }

SkillId Gadget::FirstDefaultSkill() const
{
	// Checked first because an empty list has no element 0.
	if (DefaultSkills().IsEmpty())
		throw InvalidOperationException(Format("The gadget {0} has no default skill", Id()));
	return DefaultSkills()[0];
}

} // namespace rooftop
