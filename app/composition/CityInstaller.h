#pragma once

namespace rooftop {

class Container;

// Binds what lives in the streets.
void BindCity(Container& container);

} // namespace rooftop
