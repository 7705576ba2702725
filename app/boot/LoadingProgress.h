#pragma once

namespace rooftop {

class IWindowProvider;

// Moves the bar of the loading popup, from 0 to 1.
void ShowLoadingProgress(IWindowProvider& windowProvider, float progress);

} // namespace rooftop
