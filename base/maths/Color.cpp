/*
 * Mixes colours, either channel by channel or around the colour circle. MixByHue takes both
 * colours apart with ToHue, mixes hue, saturation and brightness, and puts the result together
 * with FromHue.
 */
#include "base/maths/Color.h"

#include "base/maths/Maths.h"
#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE(Color, r, g, b, a)

namespace {

struct HueColor
{
	float Hue = 0; // around the circle from 0 to 1, where red is again
	float Saturation = 0;
	float Brightness = 0;
};

HueColor ToHue(const Color& color)
{
	const float max = std::max({color.r, color.g, color.b});
	const float range = max - std::min({color.r, color.g, color.b});
	if (range == 0)
		return {0, 0, max};
	// Red lies at 0, green at 2 and blue at 4 sixths. Magenta (1, 0, 1) gives -1, which wraps to
	// 5.
	float sixth = max == color.r ? (color.g - color.b) / range
		: max == color.g ? 2 + (color.b - color.r) / range : 4 + (color.r - color.g) / range;
	return {(sixth < 0 ? sixth + 6 : sixth) / 6, range / max, max};
}

Color FromHue(const HueColor& color)
{
	auto part = [&](float sixth) {
		const float place = std::fmod(sixth + color.Hue * 6, 6.0f);
		return color.Brightness * (1 - color.Saturation * Clamp01(std::min(place, 4 - place)));
	};
	return {part(5), part(3), part(1), 1};
}

} // namespace

Color Mix(const Color& from, const Color& to, float part)
{
	return {Mix(from.r, to.r, part), Mix(from.g, to.g, part), Mix(from.b, to.b, part), Mix(from.a, to.a, part)};
}

Color Lerp(const Color& from, const Color& to, float part) { return Mix(from, to, Clamp01(part)); }

Color MixByHue(const Color& from, const Color& to, float part)
{
	const HueColor start = ToHue(from);
	const HueColor end = ToHue(to);
	float way = end.Hue - start.Hue;
	// Hues more than half a circle apart go the other way round: from 0.9 to 0.1 the way is 0.2,
	// not -0.8.
	way -= way > 0.5f ? 1 : way < -0.5f ? -1 : 0;
	const float hue = start.Hue + way * part;
	// Taking off the floor brings a hue of 1.1 back to 0.1.
	return FromHue({hue - std::floor(hue), Lerp(start.Saturation, end.Saturation, part),
		Lerp(start.Brightness, end.Brightness, part)});
}

} // namespace rooftop
