/*
 * Builds a tween that writes a whole number, as text, into a label at each step.
 */
#include "ui/effects/CounterTweenExtensions.h"

#include "base/maths/Saturate.h"
#include "engine/canvas/Label.h"

#include <cmath>

namespace rooftop {

Tween CounterTweenExtensions::DOCounter(Label& target, int fromValue, int endValue, float duration,
	std::function<std::string(int)> converter)
{
	auto read = [fromValue](const Label&) { return fromValue; };
	auto put = [endValue, converter = std::move(converter)](Label& label, int start, float part) {
		// Computed in double, as the difference of two ints can overflow an int.
		double way = static_cast<double>(endValue) - start;
		// Rounds to the nearest number: from 0 to 10, a part of 0.26 gives 2.6 and shows 3.
		int value = SaturatedCast<int>(std::nearbyint(start + way * part));
		label.Text = converter ? converter(value) : std::string();
	};
	return Tween::Of(target, duration, read, std::move(put));
}

} // namespace rooftop
