/*
 * Turns text into versions and back, with missing parts held as -1.
 */
#include "base/Version.h"

#include "base/Errors.h"
#include "base/records/TextWord.h"

#include <charconv>

namespace rooftop {

Version Version::Parse(std::string_view text)
{
	Version version;
	std::size_t count = 0;
	const char* at = text.data();
	const char* end = at + text.size();
	while (count < version._parts.size())
	{
		auto [next, error] = std::from_chars(at, end, version._parts[count]);
		// `from_chars` accepts a minus sign, so "1.-2" has to be stopped here.
		if (error != std::errc() || version._parts[count] < 0)
			break;
		++count;
		at = next;
		if (at == end || *at != '.')
			break;
		++at;
	}
	// "3.44." gives two parts and ends at `end`, so only its last letter betrays it. Empty text
	// fails on `count` before `back()` is reached.
	if (count < 2 || at != end || text.back() == '.')
		throw FormatException("\"" + std::string(text)
			+ "\" is not a version: two to four numbers with dots between.");
	return version;
}

std::string Version::ToString() const
{
	std::string text;
	for (int part : _parts)
	{
		// Parts are missing only from the end when parsed, so the first gap finishes the text.
		if (part == Missing)
			break;
		if (!text.empty())
			text += '.';
		text += std::to_string(part);
	}
	return text;
}

constinit const Description ValueDescription<Version>::Info = DescribeTextWord<Version>("version");

} // namespace rooftop
