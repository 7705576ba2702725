#pragma once

namespace rooftop {

class Container;

// Binds what units are born from, and who finds the player's.
void BindUnits(Container& container);

} // namespace rooftop
