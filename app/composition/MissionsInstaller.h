#pragma once

namespace rooftop {

class Container;

// Binds what missions are made of.
void BindMissions(Container& container);

} // namespace rooftop
