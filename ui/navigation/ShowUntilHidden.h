#pragma once

#include "engine/flow/Flow.h"
#include "ui/core/WindowViewModelBase.h"

#include <memory>

namespace rooftop {

class IUINavigator;

// Shows a window and ends in the frame after it has hidden, also if it hides at once. It waits for that frame since
// whoever hides a window is often still busy showing the one behind it.
//
//     co_await ShowUntilHidden(popups.Get<CommunityLinkViewModel>(true));
Flow<> ShowUntilHidden(std::shared_ptr<WindowViewModelBase> window);

// Past the navigator a window doesn't come into its history; with it there is a way back.
Flow<> ShowUntilHidden(IUINavigator& navigator, std::shared_ptr<WindowViewModelBase> window);

} // namespace rooftop
