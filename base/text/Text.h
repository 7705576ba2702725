#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace rooftop {

// A text of a record that may be missing; missing and "" are not the same.
class Text
{
public:
	Text() = default;
	Text(std::nullptr_t) {}
	Text(const char* text) : _text(text ? std::optional<std::string>(text) : std::nullopt) {}
	Text(std::string text) : _text(std::move(text)) {}
	explicit Text(std::string_view text) : _text(std::in_place, text) {}

	bool IsMissing() const { return !_text; }
	bool IsMissingOrEmpty() const { return !_text || _text->empty(); }

	// The letters; none when the text is missing.
	std::string_view View() const { return _text ? std::string_view(*_text) : std::string_view(); }

	friend bool operator==(const Text&, const Text&) = default;

private:
	std::optional<std::string> _text;
};

} // namespace rooftop
