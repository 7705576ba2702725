#pragma once

#include "metagame/rules/gadgets/Gadget.h"

#include <optional>
#include <vector>

namespace rooftop {

class IGadgetFactory;
struct GadgetSetState;

// The gadgets of one hero.
class GadgetSet
{
public:
	GadgetSet(std::shared_ptr<GadgetSetState> state, IGadgetFactory& factory);

	std::vector<Gadget> Gadgets() const; // in the order in which they were obtained
	std::vector<GadgetFamilyId> GadgetFamilyIds() const;
	std::vector<Gadget> EquippedGadgets() const;
	std::vector<Gadget> GetGadgetsByFamily(GadgetFamilyId familyId) const;

	std::optional<Gadget> FindGadget(GadgetId gadgetId) const;
	bool HasGadget(GadgetId gadgetId) const;
	bool IsGadgetEquipped(GadgetId gadgetId) const;
	bool CanEquipGadget(GadgetId gadgetId) const;   // nothing of its family is equipped
	bool CanUnequipGadget(GadgetId gadgetId) const; // something of its family is equipped

	bool AddGadget(GadgetId gadgetId); // false if the hero has it
	void EquipGadget(GadgetId gadgetId);
	void UnequipGadget(GadgetId gadgetId);
	std::optional<GadgetId> TryUnequipGadget(GadgetFamilyId gadgetFamilyId); // what was taken off

private:
	std::optional<Gadget> FindEquipped(GadgetFamilyId familyId) const;
	void TakeOff(GadgetId gadgetId);

	std::shared_ptr<GadgetSetState> _state;
	IGadgetFactory& _factory;
};

} // namespace rooftop
