#pragma once

#include "ui/core/WindowViewModelBase.h"

namespace rooftop {

// A full window, which the navigator keeps in its history.
struct ScreenViewModelBase : WindowViewModelBase
{
};

} // namespace rooftop
