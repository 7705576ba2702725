#pragma once

namespace rooftop {

class Container;

// The services of the rules. The player's progress is in the saved game, so that most askers get their own; one
// for all are the makers of entities and what listens.
void BindRules(Container& container);

} // namespace rooftop
