#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// A switch. A click alone doesn't change it: whoever hears the click sets the new state.
struct SettingsToggleViewModel : ComponentViewModelBase
{
	Property<bool> IsEnable;
	ActionCommand Click;

	SHOWN_WITH(ComponentViewModelBase, IsEnable)
};

} // namespace rooftop
