/*
 * Keeps the options of testers in sorted groups and turns them into text. Group chooses where the
 * following Action or Add puts its option.
 */
#include "app/testing/DebugOptions.h"

#include "base/text/Format.h"

#include <algorithm>

namespace rooftop {

std::string DebugOption::Line() const
{
	if (Press)
		return "[" + Name + "]";
	try
	{
		return Name + (Write ? " = " : ": ") + Read();
	}
	catch (const std::exception& error)
	{
		return Name + ": " + error.what();
	}
}

void DebugOptions::Group(std::string_view name, int sort)
{
	auto group = std::ranges::find(_groups, name, &OptionGroup::Name);
	if (group == _groups.end())
		group = _groups.insert(std::ranges::upper_bound(_groups, sort, {}, &OptionGroup::Sort),
			{std::string(name), sort, {}});
	// An index outlives the vector's reallocations, which an iterator wouldn't.
	_current = static_cast<std::size_t>(group - _groups.begin());
}

void DebugOptions::Action(std::string name, std::function<void()> press)
{
	Add({std::move(name), {}, {}, {}, std::move(press)});
}

// Throws if no group was chosen yet.
void DebugOptions::Add(DebugOption option) { _groups.at(_current).Options.push_back(std::move(option)); }

bool DebugOptions::SwitchOf(std::string_view text)
{
	if (text != "on" && text != "off")
		throw FormatException(Format("\"{0}\" is neither on nor off.", text));
	return text == "on";
}

std::vector<std::string> DebugOptions::NamesOf(const Description& enumeration)
{
	std::vector<std::string> names;
	for (const EnumName& name : enumeration.Names)
		names.emplace_back(name.Name);
	return names;
}

} // namespace rooftop
