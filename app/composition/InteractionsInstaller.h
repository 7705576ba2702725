/*
 * Declares the binding of rules, tutorials, talks and interactable objects.
 */
#pragma once

namespace rooftop {

class Container;

void BindInteractions(Container& container);

} // namespace rooftop
