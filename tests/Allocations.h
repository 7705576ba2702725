#pragma once

#include <cstddef>
#include <utility>

// The address check's own; the compiler brings no header for it.
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*onMalloc)(const volatile void*, std::size_t),
	void (*onFree)(const volatile void*));

namespace rooftop {

// How often this thread asked for memory since the last call:
//
//     CountAllocations();
//     engine.Frames(10);
//     EXPECT_EQ(CountAllocations(), 0);
inline int CountAllocations()
{
	static thread_local int count = 0; // preferences are written by a thread of their own
	static const int installed = __sanitizer_install_malloc_and_free_hooks(
		[](const volatile void*, std::size_t) { ++count; }, [](const volatile void*) {});
	static_cast<void>(installed);
	return std::exchange(count, 0);
}

} // namespace rooftop
