#pragma once

namespace rooftop {

// Red, green, blue and opacity, each from 0 to 1. Documents hold {"r", "g", "b", "a"}, so the members are named like
// that.
struct Color
{
	float r = 0;
	float g = 0;
	float b = 0;
	float a = 0;

	friend bool operator==(const Color&, const Color&) = default;
};

Color Mix(const Color& from, const Color& to, float part);
Color Lerp(const Color& from, const Color& to, float part);

// The shorter way around the circle of colours, so that red becomes green by way of yellow. Opaque.
Color MixByHue(const Color& from, const Color& to, float part);

} // namespace rooftop
