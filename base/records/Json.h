#pragma once

#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

// Saved documents: the player's progress, the configuration on its way through remote settings. The text has
// no whitespace, members stand in the order of their description, the class's own before its base's.
//
// Reading follows the document and not the constructors: a member that is absent gets the zero value of its
// type when its object ends, `null` keeps what the constructor made, and unknown members are skipped. What
// doesn't fit is a SerializationException, an id that is no text an InvalidCastException, both with line and
// member; what a record's own `Check()` throws passes unchanged.

// `value` is a record or any other described value.
std::string WriteDocument(const Description& type, const void* value);
void ReadDocument(std::string_view text, const Description& type, void* value);

template<class T>
std::string WriteDocument(const T& value)
{
	return WriteDocument(*DescriptionOf<T>(), &value);
}

// A new record; none where the document is `null`.
template<class T>
Owned<T> ReadDocument(std::string_view text)
{
	Owned<T> record;
	ReadDocument(text, *DescriptionOf<Owned<T>>(), &record);
	return record;
}

} // namespace rooftop
