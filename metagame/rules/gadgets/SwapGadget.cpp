/*
 * Clears the gadget's family before equipping the gadget. If that gadget is itself equipped, it is
 * taken off, signalled and put on again.
 */
#include "metagame/rules/gadgets/SwapGadget.h"

#include "base/events/SignalBus.h"
#include "metagame/rules/gadgets/GadgetSet.h"
#include "metagame/rules/gadgets/GadgetSignals.h"

namespace rooftop {

void SwapGadget(GadgetSet& gadgets, GadgetId gadgetId, ISignalObserver& signals)
{
	// A gadget that isn't found skips the removal and its signal, but still goes to `EquipGadget`.
	// The signal fires before the new one is equipped, so listeners see the family with nothing
	// on.
	if (std::optional<Gadget> gadget = gadgets.FindGadget(gadgetId))
		if (std::optional<GadgetId> former = gadgets.TryUnequipGadget(gadget->FamilyId()))
			signals.Fire(GadgetUnequippedSignal{{*former}});
	gadgets.EquipGadget(gadgetId);
}

} // namespace rooftop
