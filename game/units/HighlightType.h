#pragma once

namespace rooftop {

// What the button of the hero sense is to do.
enum class HighlightType
{
	OnHighlightIcon = 0,
	PlayHighlightedAnimation = 1,
	StopHighlightedAnimation = 2,
	OffHighlightIcon = 3,
};

} // namespace rooftop
