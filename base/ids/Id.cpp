/*
 * Keeps one string for each distinct text, so that equal ids share a pointer and compare by it.
 */
#include "base/ids/Id.h"

#include <deque>
#include <unordered_map>

namespace rooftop {

const std::string* InternedName::Find(std::string_view text)
{
	struct Names
	{
		// A deque, since growing at the end leaves its strings in place; the map's keys and all
		// ids point to them.
		std::deque<std::string> Texts;
		std::unordered_map<std::string_view, const std::string*> ByText;
	};
	static Names& names = *new Names;

	auto found = names.ByText.find(text);
	if (found != names.ByText.end())
		return found->second;
	const std::string& added = names.Texts.emplace_back(text);
	names.ByText.emplace(added, &added);
	return &added;
}

} // namespace rooftop
