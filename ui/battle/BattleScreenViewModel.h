#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// The main screen of play.
struct BattleScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
