#pragma once

namespace rooftop {

class Container;

// Binds what makes units, and what finds the player's.
void BindUnits(Container& container);

} // namespace rooftop
