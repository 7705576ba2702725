#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// Deeper texts are broken, or meant to break us: whoever reads them calls itself for each level.
constexpr int MaxJsonDepth = 256;

// What a JSON text consists of, told in its order.
class JsonEvents
{
public:
	virtual ~JsonEvents() = default;

	virtual void Null() = 0;
	virtual void Bool(bool value) = 0;
	virtual void Integer(std::int64_t value) = 0;
	virtual void Number(double value, std::string_view written) = 0; // with a fraction, an exponent or too many digits
	virtual void String(std::string_view value) = 0;
	virtual void StartObject() = 0;
	virtual void Key(std::string_view name) = 0;
	virtual void EndObject() = 0;
	virtual void StartArray() = 0;
	virtual void EndArray() = 0;

	// The text is no JSON from here on; nothing follows.
	virtual void Malformed(int line, std::string message) = 0;
};

// Comments are skipped. What an event throws reaches the caller.
void ParseJson(std::string_view text, JsonEvents& events);

} // namespace rooftop
