#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// The rewards of the districts.
struct DistrictProgressionViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
