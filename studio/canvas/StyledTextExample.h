#pragma once

#include "base/maths/Color.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Shows authors of texts what their tags look like.
class StyledTextExample : public Component
{
public:
	std::string CurrentText;
	Color Clr;
	bool SetSize = false;
	int Size = 0;
	bool Italic = false;
	bool Bold = false;

	void ShowTextInConsole() const;

	DESCRIBED(StyledTextExample)
};

} // namespace rooftop
