#pragma once

namespace rooftop {

class Container;

// Binds the services of the rules. The player's progress is in the saved game, so most who ask get a service of their own.
// Only the makers of entities and services that listen are shared by all.
void BindRules(Container& container);

} // namespace rooftop
