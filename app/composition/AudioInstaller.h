#pragma once

namespace rooftop {

class Container;

// Binds what is heard.
void BindAudio(Container& container);

} // namespace rooftop
