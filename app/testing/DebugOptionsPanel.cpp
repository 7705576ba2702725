/*
 * Runs the testers' options from text such as "Cash/Value = 5; Add" and prints them all. Use
 * splits the text at semicolons, and UseOne splits each piece at the equals sign, looks the option
 * up with Find, then writes or presses it. The options are listed anew from the pages for each
 * piece, while the group used last is carried along to settle ambiguous names.
 */
#include "app/testing/DebugOptionsPanel.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/ICheatOptions.h"
#include "base/text/Format.h"
#include "game/core/TryTo.h"

#include <algorithm>

namespace rooftop {

namespace {

std::string_view Trimmed(std::string_view text)
{
	const std::size_t begin = text.find_first_not_of(' ');
	return begin == std::string_view::npos ? "" : text.substr(begin, text.find_last_not_of(' ') - begin + 1);
}

// What stands before the mark, and what behind it, if there is one.
std::pair<std::string_view, std::optional<std::string_view>> SplitAt(std::string_view text, char mark)
{
	// Only the first mark splits, so "A = b = c" gives the name "A" and the value "b = c".
	const std::size_t at = text.find(mark);
	if (at == std::string_view::npos)
		return {Trimmed(text), std::nullopt};
	return {Trimmed(text.substr(0, at)), Trimmed(text.substr(at + 1))};
}

std::string Joined(const std::vector<std::string>& texts)
{
	std::string joined;
	for (const std::string& text : texts)
		joined += (joined.empty() ? "" : ", ") + text;
	return joined;
}

enum class Purpose
{
	Press,
	Write,
};

// "Toxin/Add" or, if no other group has one of that name, "Add". A value and a button may share a name: what can be used this
// way comes first. Within a group the last one counts, which was added last. `lastGroup` is that of the option used before,
// which is meant where several have the name; it becomes that of this one.
const DebugOption& Find(const DebugOptions& options, std::string_view name, Purpose purpose, std::string& lastGroup)
{
	const DebugOption* found = nullptr;
	bool isUsable = false;
	std::vector<std::string> names;
	for (const DebugOptions::OptionGroup& group : options.Groups())
		for (const DebugOption& option : group.Options)
		{
			const std::string full = group.Name + "/" + option.Name;
			// An option that can be used for this purpose beats one that only has the name. Once
			// one is found, those that don't fit are skipped.
			const bool fits = purpose == Purpose::Write ? option.Write != nullptr : option.Press != nullptr;
			if ((option.Name != name && full != name) || (isUsable && !fits))
				continue;
			// The first usable option drops the names gathered from unusable ones, so they can't
			// make the name ambiguous.
			if (fits && !std::exchange(isUsable, true))
				names.clear();
			found = &option;
			// Options of one group stand together, so comparing with the last name is enough to
			// list a repeated name once.
			if (names.empty() || names.back() != full)
				names.push_back(full);
		}
	if (!found)
		throw KeyNotFoundException(Format("Testers have no option \"{0}\".", name));
	// Looks again with the full name of the group used before. That leaves a single name, so the
	// search goes no deeper.
	if (const std::string near = lastGroup + "/" + std::string(name); names.size() > 1 && std::ranges::count(names, near))
		return Find(options, near, purpose, lastGroup);
	if (names.size() > 1)
		throw ArgumentException(Format("\"{0}\" may be any of these: {1}.", name, Joined(names)), "option");
	// Cuts the slash and the option's name off: "Toxin/Add" has 9 characters, less 3 and 1 leaves
	// "Toxin".
	lastGroup = names[0].substr(0, names[0].size() - found->Name.size() - 1);
	return *found;
}

void Write(const DebugOption& option, std::string_view value)
{
	if (!option.Write)
		throw InvalidOperationException(Format("\"{0}\" can't be set.", option.Name));
	// Checked before writing, so a wrong choice changes nothing and the error lists the right
	// ones.
	if (option.Choices)
		if (const auto choices = option.Choices(); !std::ranges::count(choices, value))
			throw ArgumentException(
				Format("\"{0}\" can't be {1}, but {2}.", option.Name, value, Joined(choices)), "option");
	option.Write(value);
}

std::string LineOf(const DebugOption& option)
{
	// Line catches errors of reading by itself, but listing the choices can throw too.
	try
	{
		return option.Line() + (option.Choices ? "  (" + Joined(option.Choices()) + ")" : "");
	}
	catch (const std::exception& error)
	{
		return option.Name + ": " + error.what();
	}
}

} // namespace

void DebugOptionsPanel::SetVisible(bool isVisible)
{
	// Tells listeners only of a real change, so showing a visible panel stays silent.
	if (std::exchange(_isVisible, isVisible) != isVisible)
		VisibilityChanged.Tell(isVisible);
}

DebugOptions DebugOptionsPanel::ListOptions() const
{
	DebugOptions options;
	for (ICheatOptions* page : _pages)
		TryTo("list the options of testers", [&] { page->ListOptions(options); });
	return options;
}

void DebugOptionsPanel::Use(std::string_view options)
{
	std::string group;
	for (std::optional<std::string_view> rest = options; rest;)
	{
		const auto [option, others] = SplitAt(*rest, ';');
		// Empty pieces, as after a closing semicolon, are skipped. If one option throws, those
		// before it remain done and the rest aren't tried.
		if (!option.empty())
			UseOne(option, group);
		rest = others;
	}
}

void DebugOptionsPanel::UseOne(std::string_view text, std::string& lastGroup)
{
	const auto [name, value] = SplitAt(text, '=');
	// Has to live until the end, since `option` refers into it.
	const DebugOptions options = ListOptions();
	const DebugOption& option = Find(options, name, value ? Purpose::Write : Purpose::Press, lastGroup);
	if (value)
		Write(option, *value);
	else if (option.Press)
		option.Press();
	else
		throw ArgumentException(Format("\"{0}\" needs a value: \"{0} = ...\".", name), "option");
}

std::string DebugOptionsPanel::Print() const
{
	std::string text;
	const DebugOptions options = ListOptions();
	for (const DebugOptions::OptionGroup& group : options.Groups())
	{
		text += group.Name + "\n";
		for (const DebugOption& option : group.Options)
			text += "\t" + LineOf(option) + "\n";
	}
	return text;
}

} // namespace rooftop
