/*
 * Finds a gadget through the hero it belongs to, and gives an empty result if any link on the way
 * is missing.
 */
#include "metagame/rules/gadgets/GadgetProvider.h"

#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"

namespace rooftop {

std::optional<Gadget> GadgetProvider::Find(GadgetId gadgetId) const
{
	std::shared_ptr<Character> owner = _heroes.Find(gadgetId);
	return owner ? owner->GadgetSet().FindGadget(gadgetId) : std::nullopt;
}

std::optional<Gadget> GadgetProvider::Find(SkillId skillId) const
{
	std::optional<GadgetId> gadgetId = _skills.TryGetOwnerId(skillId);
	// A skill without an owning gadget ends the search here.
	return gadgetId ? Find(*gadgetId) : std::nullopt;
}

} // namespace rooftop
