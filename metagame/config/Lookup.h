#pragma once

#include "base/Errors.h"
#include "base/records/List.h"
#include "base/records/Owned.h"
#include "base/text/Format.h"

#include <algorithm>
#include <optional>
#include <ranges>
#include <string_view>

namespace rooftop {

// The records of an authored list, without places that are empty: `for (const GadgetConfig& gadget : Records(set))`.
template<class T>
auto Records(const List<Owned<T>>& list)
{
	return list.Items() | std::views::filter([](const Owned<T>& item) { return bool(item); })
		| std::views::transform([](const Owned<T>& item) -> T& { return *item; });
}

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

template<class T>
T* FindSingle(const List<Owned<T>>& list, auto member, const auto& value)
{
	return FindSingle(list, [&](const T& item) { return item.*member == value; });
}

// The last record. There must be one.
template<class T>
T& Last(const List<Owned<T>>& list)
{
	for (T& item : Records(list) | std::views::reverse)
		return item;
	throw InvalidOperationException("There is no last one in an empty list.");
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

// The greatest value of a member, such as the last level. There must be a record.
template<class T>
int Greatest(const List<Owned<T>>& list, int T::*member)
{
	std::optional<int> greatest;
	for (const T& item : Records(list))
		greatest = std::max(greatest.value_or(item.*member), item.*member);
	if (!greatest)
		throw InvalidOperationException("There is nothing to take the greatest of.");
	return *greatest;
}

// A part of the root. Content has them all, but remote settings may take one away.
template<class T>
T& Need(const Owned<T>& part, std::string_view name)
{
	if (!part)
		throw ConfigurationException(Format("The configuration has no {0}", name));
	return *part;
}

} // namespace rooftop
