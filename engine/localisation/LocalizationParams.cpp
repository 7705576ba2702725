/*
 * Copies a translation from brace to brace, putting values in place of their names. Inserted
 * values aren't searched for braces again.
 */
#include "engine/localisation/LocalizationParams.h"

namespace rooftop {

std::string LocalizationParams::Fill(std::string_view translation) const
{
	std::string text;
	std::size_t at = 0;
	for (;;)
	{
		std::size_t open = translation.find('{', at);
		// Without an opening brace this search starts at npos and fails too, so one test covers
		// both.
		std::size_t close = translation.find('}', open);
		if (close == std::string_view::npos)
			break;
		const std::string* value = _values.Find(std::string(translation.substr(open + 1, close - open - 1)));
		text += translation.substr(at, open - at);
		text += value ? std::string_view(*value) : translation.substr(open, close + 1 - open);
		at = close + 1;
	}
	text += translation.substr(at);
	return text;
}

} // namespace rooftop
