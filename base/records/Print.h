#pragma once

#include "base/records/Describe.h"

#include <string>

namespace rooftop {

// "Name { A = x, B = y }", as signals and debug pages show records: the base's members first, enumerations by
// name, booleans as True and False, nothing for what is missing. The same for any other described value.
std::string Print(const Description& type, const void* value);

template<class T>
std::string Print(const T& value)
{
	return Print(*DescriptionOf<T>(), &value);
}

} // namespace rooftop
