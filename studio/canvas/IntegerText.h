#pragma once

#include "engine/canvas/Label.h"

namespace rooftop {

// For counters that change every frame: it asks for no memory once the label has held a text of that length.
class IntegerText
{
public:
	static void SetText(Label& text, int value, std::string_view prefix = {}, std::string_view suffix = {})
	{
		text.SetNumber(value);
		text.Text.insert(0, prefix).append(suffix);
	}
};

} // namespace rooftop
