#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct IPrice;

enum class SortOrder
{
	Ascending = 0,
	Descending = 1,
	Random = 2,
};
ENUM(SortOrder, Ascending, Descending, Random)

// Below 0 if the first price comes first. Cash decides: prices without it equal all others, and a missing
// price is the lowest. That is no strict order, so sort with `MergeSort`.
using PriceComparer = int (*)(const IPrice* first, const IPrice* second);

class PriceComparerFactory
{
public:
	static PriceComparer Create(SortOrder sortOrder);
};

} // namespace rooftop
