#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// One floating text of combat. Its class tells the view.
struct CombatMessageViewModel : ComponentViewModelBase
{
protected:
	CombatMessageViewModel() = default;
};

} // namespace rooftop
