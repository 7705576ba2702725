/*
 * Carries what announces a gadget: its icon, name and description are paired with members of the
 * view, while `Close` is bound to the view's button.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A gadget that was unlocked.
struct UnlockGadgetScreenViewModel : ScreenViewModelBase
{
	ActionCommand Close;
	// Isn't among the shown pairs, so the view displays nothing from it.
	Property<rooftop::GadgetId> GadgetId;
	Property<SpriteAssetId> GadgetIcon;
	Property<LocalizationId> GadgetName;
	Property<LocalizationId> DescriptionKey;

	SHOWN_WITH(ScreenViewModelBase, (GadgetIcon, Icon), (GadgetName, Name), (DescriptionKey, Description))
};

} // namespace rooftop
