#pragma once

#include "base/records/Describe.h"

#include <string>
#include <vector>

namespace rooftop {

// Makes what was read from a damaged document safe to use, all the way down. Members are as in a new record where a part
// is missing, where there is no such enumerator, and where a number is negative that counts from zero.
// Lists lose the places that hold no record. Times that lie months ahead were noted while the device's clock was wrong, and
// become now. Answers the members in which it found something: "CharacterState.Level".
std::vector<std::string> Mend(const Description& type, void* value);

template<class T>
std::vector<std::string> Mend(T& record)
{
	return Mend(*DescriptionOf<T>(), &record);
}

// Whether a value itself needs it, whatever it holds. `fresh` is the same member of a new record; what stands in a list has none.
bool IsDamaged(const Description& type, const void* value, const void* fresh);

} // namespace rooftop
