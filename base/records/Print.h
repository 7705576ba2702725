#pragma once

#include "base/records/Describe.h"

#include <string>

namespace rooftop {

// "Name { A = x, B = y }", as signals and debug pages show records: the base's members first, enumerations by
// name, booleans as True and False, nothing for what is missing.
std::string Print(const Description& type, const void* record);

template<class T>
std::string Print(const T& record)
{
	return Print(RecordOf<T>::Info, &record);
}

} // namespace rooftop
