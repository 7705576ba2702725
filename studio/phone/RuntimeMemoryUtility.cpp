/*
 * Takes the figures from the C library's heap statistics.
 */
#include "studio/phone/RuntimeMemoryUtility.h"

#include <cstdint>
#include <malloc.h>

namespace rooftop {

namespace {

int Megabytes(std::size_t bytes)
{
	return static_cast<int>(bytes >> 20);
}

} // namespace

int RuntimeMemoryUtility::GetEngineTotalMemoryMb()
{
	const struct mallinfo2 heap = mallinfo2();
	// Heap arenas plus blocks mapped on their own.
	return Megabytes(heap.arena + heap.hblkhd);
}

int RuntimeMemoryUtility::GetEngineFreeMemoryMb()
{
	const struct mallinfo2 heap = mallinfo2();
	// Both sides are rounded down first: 10.2 MB taken and 9.9 in use give 10 - 9 = 1.
	return GetEngineTotalMemoryMb() - Megabytes(heap.uordblks + heap.hblkhd);
}

} // namespace rooftop
