#pragma once

namespace rooftop {

class Container;

// Binds all facades of the configuration. They hold no state, so that most who ask get one of their own.
void BindConfiguration(Container& container);

} // namespace rooftop
