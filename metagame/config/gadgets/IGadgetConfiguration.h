#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/GadgetFamilyId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "base/records/List.h"

#include <vector>

namespace rooftop {

// What is configured for a gadget.
class IGadgetConfiguration
{
public:
	virtual ~IGadgetConfiguration() = default;

	virtual bool IsExists(GadgetId gadgetId) const = 0; // players may own one that was taken out of the game
	virtual GadgetFamilyId GetFamily(GadgetId gadgetId) const = 0;
	virtual CharacterId GetCharacter(GadgetId gadgetId) const = 0;
	virtual const List<SkillId>& GetDefaultSkills(GadgetId gadgetId) const = 0;
	virtual std::vector<GadgetId> GetCharacterGadgets(CharacterId characterId) const = 0; // in authored order
};

} // namespace rooftop
