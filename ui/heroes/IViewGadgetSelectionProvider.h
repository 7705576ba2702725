#pragma once

#include "base/events/Event.h"
#include "base/ids/GadgetId.h"

namespace rooftop {

// The gadget that they show.
class IViewGadgetSelectionProvider
{
public:
	virtual ~IViewGadgetSelectionProvider() = default;

	Event<GadgetId> GadgetSelected; // each time, also the same one again

	virtual GadgetId SelectedGadgetId() const = 0;          // missing for none
	virtual void SelectGadget(GadgetId gadgetId) = 0;       // none, if the player lacks it
	void UnselectGadget() { SelectGadget({}); }
};

} // namespace rooftop
