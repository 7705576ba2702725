#pragma once

namespace rooftop {

// The memory that the game took from the phone, in whole megabytes.
class RuntimeMemoryUtility
{
public:
	static int GetEngineTotalMemoryMb();
	static int GetEngineFreeMemoryMb(); // taken but not in use
};

} // namespace rooftop
