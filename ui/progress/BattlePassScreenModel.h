#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// The rewards of the battle pass.
struct BattlePassScreenModel : ScreenViewModelBase
{
};

} // namespace rooftop
