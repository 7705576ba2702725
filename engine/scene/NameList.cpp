/*
 * Finds numbers by name and turns masks of such numbers into text and back, where bit n stands for
 * the name at position n. With the names "Default" and "Ground", the bits 3 become "Default,
 * Ground", and reading that gives 1 | 2 = 3.
 */
#include "engine/scene/NameList.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

namespace {

constexpr std::string_view EverythingWord = "Everything";
constexpr unsigned Everything = ~0u;

} // namespace

int AnyNameList::FindNumber(std::string_view name) const
{
	// The first match counts, so of two equal names the later is never found.
	for (int number = 0; number < _names.Count(); ++number)
		if (_names[number] == name)
			return number;
	throw KeyNotFoundException(Format("There is no {0} named \"{1}\" in Engine.json.", _what, name));
}

void AnyNameList::WriteMask(unsigned bits, std::string& text) const
{
	if (bits == Everything)
		return void(text += EverythingWord);
	std::string_view separator;
	// Bits beyond the last name are not written.
	for (int number = 0; number < _names.Count(); ++number)
	{
		if ((bits >> number & 1) == 0)
			continue;
		text.append(separator).append(_names[number]);
		separator = ", ";
	}
}

unsigned AnyNameList::ReadMask(std::string_view text) const
{
	if (text == EverythingWord)
		return Everything;
	unsigned bits = 0;
	while (!text.empty())
	{
		const std::string_view name = text.substr(0, text.find(", "));
		try
		{
			bits |= 1u << FindNumber(name);
		}
		catch (const KeyNotFoundException& error)
		{
			// A wrong name in a document counts as bad text there, not as a failed lookup.
			throw FormatException(error.what());
		}
		text.remove_prefix(std::min(name.size() + 2, text.size()));
	}
	return bits;
}

} // namespace rooftop
