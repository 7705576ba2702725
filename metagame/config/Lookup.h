#pragma once

#include "base/Errors.h"
#include "base/Format.h"
#include "base/List.h"
#include "base/Owned.h"

#include <string_view>

namespace rooftop {

// The first record that matches, in authored order; null if there is none.
template<class T>
T* FindFirst(const List<Owned<T>>& list, auto matches)
{
	for (const Owned<T>& item : list)
		if (item && matches(*item))
			return item.Get();
	return nullptr;
}

template<class T>
T* FindFirst(const List<Owned<T>>& list, auto member, const auto& value)
{
	return FindFirst(list, [&](const T& item) { return item.*member == value; });
}

// The only record that matches; null if there is none, an error if there are several.
template<class T>
T* FindSingle(const List<Owned<T>>& list, auto matches)
{
	T* found = nullptr;
	for (const Owned<T>& item : list)
	{
		if (!item || !matches(*item))
			continue;
		if (found)
			throw InvalidOperationException("More than one element matches.");
		found = item.Get();
	}
	return found;
}

// What a lookup found; without it a ConfigurationException such as "Can't find CharacterConfig with id Varu":
//
//     return Found(FindFirst(config.CharacterSet, &CharacterConfig::Id, characterId), "Can't find {0} with id {1}",
//         "CharacterConfig", characterId);
template<class Error = ConfigurationException, class T>
T& Found(T* found, std::string_view format, std::string_view what, const auto& sought)
{
	if (!found)
		throw Error(Format(format, what, sought));
	return *found;
}

} // namespace rooftop
