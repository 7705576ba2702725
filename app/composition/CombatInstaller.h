#pragma once

namespace rooftop {

class Container;

// Binds what blows go through.
void BindCombat(Container& container);

} // namespace rooftop
