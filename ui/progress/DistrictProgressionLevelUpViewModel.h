#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A new level of a district or of the battle pass.
struct DistrictProgressionLevelUpViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
