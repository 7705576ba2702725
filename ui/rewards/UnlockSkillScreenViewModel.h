#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A skill that was unlocked.
struct UnlockSkillScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
