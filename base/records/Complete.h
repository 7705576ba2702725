#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Adds the parts that a new record has and this one lacks, and takes empty places out of lists of records, all the way
// down. What was read from a damaged document is safe to use afterwards.
void Complete(const Description& type, void* value);

template<class T>
void Complete(T& record)
{
	Complete(*DescriptionOf<T>(), &record);
}

} // namespace rooftop
