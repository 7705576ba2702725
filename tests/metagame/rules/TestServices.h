#pragma once

namespace rooftop {

class Container;

// The composition of the tests' game. Bindings compile slowly, so they stand in several sources.
void BindConfiguration(Container& services);
void BindHeroes(Container& services); // and their skills, skins and gadgets

} // namespace rooftop
