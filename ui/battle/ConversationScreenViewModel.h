#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A scripted talk.
struct ConversationScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
