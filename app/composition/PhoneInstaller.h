#pragma once

namespace rooftop {

class Container;

// What the game makes of the phone that it runs on.
void BindPhone(Container& container);

} // namespace rooftop
