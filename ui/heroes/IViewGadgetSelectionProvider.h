#pragma once

#include "base/events/Event.h"
#include "base/ids/GadgetId.h"

namespace rooftop {

// The gadget that the screens of heroes show.
class IViewGadgetSelectionProvider
{
public:
	virtual ~IViewGadgetSelectionProvider() = default;

	Event<GadgetId> GadgetSelected; // raised each time, even if the gadget is the same

	virtual GadgetId SelectedGadgetId() const = 0;          // missing for none
	virtual void SelectGadget(GadgetId gadgetId) = 0;       // none, if the player lacks it
	void UnselectGadget() { SelectGadget({}); }
};

} // namespace rooftop
