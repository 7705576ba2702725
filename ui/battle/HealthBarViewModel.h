#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// The health bar of one enemy.
struct HealthBarViewModel : ComponentViewModelBase
{
};

} // namespace rooftop
