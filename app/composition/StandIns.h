#pragma once

namespace rooftop {

class Container;

// Answers for those who play in the city: until they are there, nobody fights, no mission runs, and nothing waits
// for the player at the login.
void BindStandIns(Container& container);

// Those of play itself. Whoever builds the real thing takes its line away.
void BindPlayStandIns(Container& container);

} // namespace rooftop
