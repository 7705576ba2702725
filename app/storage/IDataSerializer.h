#pragma once

#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

// The documents of the game: what is saved and what is sent. What can't be read or written is a
// SerializationException.
class IDataSerializer
{
public:
	virtual ~IDataSerializer() = default;

	template<class T>
	Owned<T> Deserialize(std::string_view serializedData)
	{
		Owned<T> record;
		Deserialize(serializedData, *DescriptionOf<Owned<T>>(), &record);
		return record;
	}

	template<class T>
	std::string Serialize(const T& object) { return Serialize(*DescriptionOf<T>(), &object); }

protected:
	virtual void Deserialize(std::string_view serializedData, const Description& type, void* value) = 0;
	virtual std::string Serialize(const Description& type, const void* value) = 0;
};

} // namespace rooftop
