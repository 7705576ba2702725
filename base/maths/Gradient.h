#pragma once

#include "base/maths/Color.h"
#include "base/records/List.h"

namespace rooftop {

struct GradientColorKey
{
	float Time = 0;
	rooftop::Color Color;

	friend bool operator==(const GradientColorKey&, const GradientColorKey&) = default;
};

struct GradientAlphaKey
{
	float Time = 0;
	float Alpha = 0;

	friend bool operator==(const GradientAlphaKey&, const GradientAlphaKey&) = default;
};

// Colours over a time from 0 to 1. The colour keys give red, green and blue, the alpha keys the opacity; both stand in
// the order of their times.
struct Gradient
{
	List<GradientColorKey> ColorKeys;
	List<GradientAlphaKey> AlphaKeys;

	// Before the first key and after the last their values hold. Without keys it is white, without alpha keys opaque.
	Color Evaluate(float time) const;

	friend bool operator==(const Gradient&, const Gradient&) = default;
};

} // namespace rooftop
