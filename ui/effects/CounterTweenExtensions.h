#pragma once

#include "engine/tween/Tween.h"

namespace rooftop {

class Label;

class CounterTweenExtensions
{
public:
	// Counts in a label from one number to another. The converter makes the text of a number; without one the
	// label is empty.
	static Tween DOCounter(Label& target, int fromValue, int endValue, float duration,
		std::function<std::string(int)> converter = {});
};

} // namespace rooftop
