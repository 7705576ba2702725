#pragma once

namespace rooftop {

class Container;

// Answers for those who play in the city: until they are there, nobody fights, no mission runs, and nothing waits
// for the player at the login.
void BindStandIns(Container& container);

} // namespace rooftop
