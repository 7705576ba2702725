#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The frame around the screen while a hero's ability works.
struct CharacterVignetteViewModel : PopupViewModelBase
{
};

} // namespace rooftop
