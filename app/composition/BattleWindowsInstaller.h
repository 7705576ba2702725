#pragma once

namespace rooftop {

class Container;

// The battle screen, what stands on it, and what floats over the fight.
void BindBattleWindows(Container& container);

} // namespace rooftop
