#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/GadgetSelectButtonView.h"

namespace rooftop {

// A row with the gadgets of one family, the one that the hero carries first.
class GadgetFamilySelectView : public View<GadgetFamilySelectView, GadgetFamilySelectViewModel>
{
public:
	ViewList<GadgetSelectButtonView> Gadgets;
	Ref<SceneObject> LockedGadgetSlotButton;       // behind the last one
	rooftop::GadgetFamilyId GadgetFamilyId;

	// A missing id means the empty slot. A gadget that isn't in this row changes nothing.
	void TrySetAsFirstGadget(const GadgetId& gadget);

	void WhenEnabled() override;

	DESCRIBED(GadgetFamilySelectView)

protected:
	void OnBind() override { ViewModel()->GadgetFamilyId = GadgetFamilyId; }
};

} // namespace rooftop
