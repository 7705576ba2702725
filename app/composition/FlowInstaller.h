/*
 * Declares the binding of scenes, claims, revival and campaign steps, called right after BindCity.
 */
#pragma once

namespace rooftop {

class Container;

void BindFlow(Container& container);

} // namespace rooftop
