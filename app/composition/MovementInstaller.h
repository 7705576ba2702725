#pragma once

namespace rooftop {

class Container;

// Binds what moves units.
void BindMovement(Container& container);

} // namespace rooftop
