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
};

} // namespace rooftop
