#pragma once

namespace rooftop {

class Container;

// The screen of the heroes, what presents new ones and their skins, and the stands on which they are shown.
void BindHeroWindows(Container& container);

} // namespace rooftop
