#pragma once

#include <cstddef>

namespace rooftop {

// The memory of flows. What one frees the next one takes, so that flows that are awaited in every frame
// allocate nothing, and those that go on together lie close together.
class FlowMemory
{
public:
	static void* Take(std::size_t size);
	static void Free(void* memory, std::size_t size);
};

} // namespace rooftop
