#include "base/records/JsonEvents.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <map>
#include <vector>

namespace rooftop {

namespace {

// The library's own classes, compiled for us alone: no other source's instantiations take the place of ours,
// which are compiled for speed.
struct Bytes : std::vector<std::uint8_t>
{
	using vector::vector;
};
using Library = nlohmann::basic_json<std::map, std::vector, std::string, bool, std::int64_t, std::uint64_t, double,
	std::allocator, nlohmann::adl_serializer, Bytes>;

// "reason; last read: 'text'; expected '}'": errors are logged, and the text may be a player's.
void LeaveOutText(std::string& message)
{
	const std::size_t begin = message.find("; last read: '");
	if (begin != std::string::npos)
		message.erase(begin, message.rfind("'; expected ") - begin + 1);
}

// The names and signatures are those that the library's parser calls.
struct ParserEvents
{
	std::string_view Text;
	JsonEvents& Events;

	bool null() { return Events.Null(), true; }
	bool boolean(bool value) { return Events.Bool(value), true; }
	bool number_integer(std::int64_t value) { return Events.Integer(value), true; }
	bool number_unsigned(std::uint64_t value)
	{
		if (value > INT64_MAX)
			return number_float(static_cast<double>(value), std::to_string(value));
		return Events.Integer(static_cast<std::int64_t>(value)), true;
	}
	bool number_float(double value, const std::string& written) { return Events.Number(value, written), true; }
	bool string(std::string& value) { return Events.String(value), true; }
	bool binary(Library::binary_t&) { return false; } // JSON texts have none
	bool start_object(std::size_t) { return Events.StartObject(), true; }
	bool key(std::string& name) { return Events.Key(name), true; }
	bool end_object() { return Events.EndObject(), true; }
	bool start_array(std::size_t) { return Events.StartArray(), true; }
	bool end_array() { return Events.EndArray(), true; }

	bool parse_error(std::size_t position, const std::string&, const Library::exception& error)
	{
		// "[kind] parse error at line 1, column 2: reason"; the line is ours to tell.
		std::string message = error.what();
		message.erase(0, message.find("] ") + 2);
		if (message.starts_with("parse error"))
			message.erase(0, message.find(": ") + 2);
		LeaveOutText(message);
		std::string_view read = Text.substr(0, std::max<std::size_t>(position, 1) - 1);
		Events.Malformed(static_cast<int>(std::ranges::count(read, '\n')) + 1, std::move(message));
		return false;
	}
};

} // namespace

void ParseJson(std::string_view text, JsonEvents& events)
{
	ParserEvents parserEvents{text, events};
	constexpr bool isWhole = true, skipsComments = true;
	Library::sax_parse(text.begin(), text.end(), &parserEvents, Library::input_format_t::json, isWhole,
		skipsComments);
}

} // namespace rooftop
