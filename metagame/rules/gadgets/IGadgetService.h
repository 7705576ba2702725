#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/GadgetId.h"

#include <vector>

namespace rooftop {

class Gadget;

class IGadgetService
{
public:
	virtual ~IGadgetService() = default;

	virtual bool IsGadgetObtained(GadgetId gadgetId) const = 0;
	virtual void AddGadget(GadgetId gadgetId) = 0;
	virtual void ForceEquipGadget(GadgetId gadgetId) = 0; // in place of the one of its family
	virtual void UnequipGadget(GadgetId gadgetId) = 0;
	virtual std::vector<Gadget> GetGadgets(CharacterId characterId) const = 0; // of a hero that the player has
};

} // namespace rooftop
