/*
 * Offers the same figures in bytes and in whole megabytes.
 */
#pragma once

#include <cstdint>

namespace rooftop {

// The phone's memory. -1 where it doesn't tell.
class AndroidDevice
{
public:
	static std::int64_t GetDeviceAvailableMemory();
	static std::int64_t GetDeviceTotalMemory();

	static int GetDeviceAvailableMemoryMb() { return Megabytes(GetDeviceAvailableMemory()); }
	static int GetDeviceTotalMemoryMb() { return Megabytes(GetDeviceTotalMemory()); }

private:
	// Divides by 1,048,576 and rounds down: 3,221,225,472 bytes give 3072, and -1 stays -1.
	static int Megabytes(std::int64_t bytes) { return static_cast<int>(bytes >> 20); }
};

} // namespace rooftop
