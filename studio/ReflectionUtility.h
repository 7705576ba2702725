#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Finds classes and their members by name, for tools. The answer is null if there is none; a missing member is also logged.
class ReflectionUtility
{
public:
	static const Description* FindType(std::string_view qualifiedTypeName) { return FindRecord(qualifiedTypeName); }
	static bool IsGenericList(const Description& type) { return type.Shape == Shape::List; }
	static const Member* FindInstanceField(const Description& type, std::string_view fieldName);

	// Searches the object's exact class. A member of another type than T is an InvalidCastException.
	template<class T, class Object>
	static T* GetInstanceField(Object& object, std::string_view fieldName)
	{
		return static_cast<T*>(Find(Identify(*DescriptionOf<Object>(), &object), fieldName, *DescriptionOf<T>()));
	}

	template<class T, class Object>
	static void SetInstanceField(Object& object, std::string_view fieldName, const T& value)
	{
		if (T* field = GetInstanceField<T>(object, fieldName))
			*field = value;
	}

private:
	static void* Find(const AnyRecord& object, std::string_view fieldName, const Description& type);
};

} // namespace rooftop
