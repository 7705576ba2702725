/*
 * Answers questions about gadgets from the game config. The family, character and default skills
 * all come through GetGadgetConfig, which expects a known id, while IsExists is for ids that may
 * be unknown.
 */
#include "metagame/config/gadgets/GadgetConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/gadgets/GadgetConfig.h"

namespace rooftop {

bool GadgetConfiguration::IsExists(GadgetId gadgetId) const
{
	// The pointer found turns into the answer: null, for no such gadget, is false.
	return FindFirst(_provider.Get().GadgetSet, &GadgetConfig::Id, gadgetId);
}

GadgetFamilyId GadgetConfiguration::GetFamily(GadgetId gadgetId) const
{
	return GetGadgetConfig(gadgetId).FamilyId;
}

CharacterId GadgetConfiguration::GetCharacter(GadgetId gadgetId) const
{
	return GetGadgetConfig(gadgetId).CharacterId;
}

const List<SkillId>& GadgetConfiguration::GetDefaultSkills(GadgetId gadgetId) const
{
	// A reference into the config record, so it lasts no longer than that config.
	return GetGadgetConfig(gadgetId).DefaultSkills;
}

// Goes through all gadgets and keeps the config order; a character without gadgets gets an empty
// vector.
std::vector<GadgetId> GadgetConfiguration::GetCharacterGadgets(CharacterId characterId) const
{
	std::vector<GadgetId> gadgets;
	for (const GadgetConfig& gadget : Records(_provider.Get().GadgetSet))
		if (gadget.CharacterId == characterId)
			gadgets.push_back(gadget.Id);
	return gadgets;
}

const GadgetConfig& GadgetConfiguration::GetGadgetConfig(GadgetId gadgetId) const
{
	// Tells an empty id apart from one that no gadget has.
	AssertUtils::NotEmpty(gadgetId, "gadgetId");
	return Found(FindFirst(_provider.Get().GadgetSet, &GadgetConfig::Id, gadgetId),
		"Can't find {0} with id {1}", "GadgetConfig", gadgetId);
}

} // namespace rooftop
