#pragma once

namespace rooftop {

class Container;

// Answers for what isn't built yet.
void BindStandIns(Container& container);

} // namespace rooftop
