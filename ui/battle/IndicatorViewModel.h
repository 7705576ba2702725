#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// The marker of one target.
struct IndicatorViewModel : ComponentViewModelBase
{
};

} // namespace rooftop
