/*
 * Copies a text piece by piece; at an opening brace ReadPlace finds the number and format, and the
 * argument with that number appends itself. An opening brace must begin a place, so it can't be
 * written literally, while a closing one elsewhere is copied.
 */
#include "base/text/Format.h"

#include "base/Errors.h"
#include "base/records/Describe.h"
#include "base/text/NumberText.h"

#include <charconv>

namespace rooftop {

namespace {

struct Place
{
	std::size_t Index = 0;
	std::string_view Format;
	std::size_t End = 0;
};

Place ReadPlace(std::string_view text, std::size_t open)
{
	Place place;
	// In {0:00} the number ends at the colon, the format is 00 and End lies just past the closing
	// brace. Without a closing brace, parsing is bounded by the end of the text until the check
	// below throws.
	std::size_t close = text.find('}', open);
	const char* last = text.data() + std::min(close, text.size());
	auto [end, error] = std::from_chars(text.data() + open + 1, last, place.Index);
	bool hasFormat = end != last && *end == ':';
	if (close == std::string_view::npos || error != std::errc() || (end != last && !hasFormat))
		throw FormatException("The text \"" + std::string(text) + "\" has a brace that opens no place like {0}.");
	if (hasFormat)
		place.Format = std::string_view(end + 1, last);
	place.End = close + 1;
	return place;
}

} // namespace

FormatArgument::FormatArgument(const Description& enumeration, int value) : _kind(Kind::Text)
{
	// The view is taken last because it points into _made.
	WriteEnum(enumeration, value, _made);
	_text = _made;
}

void FormatArgument::Append(std::string& text, std::string_view format) const
{
	// The characters are counted, not checked: 0.0 gives one digit and one decimal, 00 gives two
	// digits and no decimals. Bools and texts ignore the format.
	std::size_t point = std::min(format.find('.'), format.size());
	int digits = static_cast<int>(point);
	int decimals = static_cast<int>(point < format.size() ? format.size() - point - 1 : 0);
	switch (_kind)
	{
		case Kind::Bool: text += _integer ? "True" : "False"; break;
		case Kind::Integer:
			text += format.empty() ? std::to_string(_integer) : FixedText(_integer, digits, decimals);
			break;
		case Kind::Float:
			text += format.empty() ? NumberText(_float) : FixedText(_float, digits, decimals);
			break;
		case Kind::Double:
			text += format.empty() ? NumberText(_double) : FixedText(_double, digits, decimals);
			break;
		case Kind::Text: text += _text; break;
	}
}

std::string FormatAll(std::string_view format, std::span<const FormatArgument> arguments)
{
	std::string text;
	for (std::size_t at = 0; at < format.size();)
	{
		std::size_t open = std::min(format.find('{', at), format.size());
		text += format.substr(at, open - at);
		if (open == format.size())
			break;
		Place place = ReadPlace(format, open);
		// Arguments that no place names cause no error.
		if (place.Index >= arguments.size())
			throw FormatException("There is nothing for {" + std::to_string(place.Index) + "} in the text \""
				+ std::string(format) + "\".");
		arguments[place.Index].Append(text, place.Format);
		at = place.End;
	}
	return text;
}

} // namespace rooftop
