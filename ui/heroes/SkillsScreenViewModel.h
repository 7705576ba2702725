#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// Heroes with their skills, gadgets and skins.
struct SkillsScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
