/*
 * Evaluates gradients. Colour and opacity have separate keys, so Between runs once over each list
 * and Evaluate joins the results.
 */
#include "base/maths/Gradient.h"

#include "base/maths/Maths.h"
#include "base/records/Describe.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(GradientColorKey, Time, Color)
DESCRIBE(GradientAlphaKey, Time, Alpha)
DESCRIBE(Gradient, ColorKeys, AlphaKeys)

namespace {

template<class Key, class Value>
Value Between(const List<Key>& keys, Value Key::*value, float time, Value without)
{
	if (keys.IsEmpty())
		return without;
	// Finds the first key after the time. Keys at the same time make a hard step, without a
	// division by zero.
	auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float time, const Key& key) { return time < key.Time; });
	if (next == keys.begin())
		return (*next).*value;
	const Key& last = *(next - 1);
	if (next == keys.end())
		return last.*value;
	return Lerp(last.*value, (*next).*value, (time - last.Time) / (next->Time - last.Time));
}

} // namespace

Color Gradient::Evaluate(float time) const
{
	Color color = Between(ColorKeys, &GradientColorKey::Color, time, rooftop::Color{1, 1, 1, 1});
	// Replaces the opacity that came with the colour keys.
	color.a = Between(AlphaKeys, &GradientAlphaKey::Alpha, time, 1.0f);
	return color;
}

} // namespace rooftop
