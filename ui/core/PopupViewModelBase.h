#pragma once

#include "ui/core/WindowViewModelBase.h"

namespace rooftop {

// A window that stands over others.
struct PopupViewModelBase : WindowViewModelBase
{
protected:
	PopupViewModelBase() = default;
};

} // namespace rooftop
