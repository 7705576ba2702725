#pragma once

namespace rooftop {

class Container;

// Binds what deals with hits.
void BindCombat(Container& container);

} // namespace rooftop
