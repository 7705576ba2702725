#pragma once

namespace rooftop {

class Container;

// All facades of the configuration. Nobody keeps anything in them, so that most askers get their own.
void BindConfiguration(Container& container);

} // namespace rooftop
