#pragma once

namespace rooftop {

class Container;

// Binds the panel by which testers change the running game, and its pages. The order of the pages is the one in which
// options stand whose groups have the same number, or none.
void BindTestersPanel(Container& container);

} // namespace rooftop
