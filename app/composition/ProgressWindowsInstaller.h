#pragma once

namespace rooftop {

class Container;

// The screens of the battle pass and of the districts, and what tells the player that he has come further.
void BindProgressWindows(Container& container);

} // namespace rooftop
