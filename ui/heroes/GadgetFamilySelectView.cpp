/*
 * Moves the carried gadget to the front of its family's row and marks it as equipped.
 */
#include "ui/heroes/GadgetFamilySelectView.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetFamilySelectView, ViewBase, Gadgets, LockedGadgetSlotButton, GadgetFamilyId)

void GadgetFamilySelectView::TrySetAsFirstGadget(const GadgetId& gadget)
{
	GadgetSelectButtonView* first = nullptr;
	for (int i = 0; i < Gadgets.Count() && !first; ++i)
		if (Gadgets[i].ViewModel()->GadgetId.Value() == gadget)
			first = &Gadgets[i];
	// Leaves before any change, so the old mark and order stay.
	if (!first)
		return;
	first->Object().SetSiblingIndex(0);
	// Compared by address, so only one button is marked even if two share an id.
	for (int i = 0; i < Gadgets.Count(); ++i)
		Gadgets[i].SetEquipped(&Gadgets[i] == first);
}

void GadgetFamilySelectView::WhenEnabled() { LockedGadgetSlotButton->SetActive(true); }

} // namespace rooftop
