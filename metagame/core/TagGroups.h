#pragma once

namespace rooftop {

// A document names a kind by its short name only. If several have it, the first of these groups counts;
// resources, prices and contents come before them all.
struct TagGroups
{
	static constexpr int Data = 1;
	static constexpr int Goals = 2;
	static constexpr int ProgressionCounters = 3;
	static constexpr int Conditions = 4;
};

} // namespace rooftop
