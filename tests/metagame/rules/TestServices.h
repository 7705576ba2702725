#pragma once

namespace rooftop {

class Container;

// The composition of the tests' game. Bindings compile slowly, so they stand in several sources.
void BindConfiguration(Container& services);
void BindHeroes(Container& services); // and their skills, skins and gadgets
void BindTracks(Container& services); // battle pass, districts, calendars, missions and the shop

} // namespace rooftop
