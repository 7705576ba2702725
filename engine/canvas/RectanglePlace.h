#pragma once

#include <optional>
#include <string_view>

namespace rooftop {

class Rectangle;

// Where a rectangle stands in the one around it, as templates say it:
//
//     "left 40 top 30 width 120 height 120"   distances from the edges around it
//     "width 500 height 80 y -200"            in the middle, moved down by 200
//     "left 50% right 20"                     from the middle almost to the right, over the full height
//     "left 50%+10", "fill"
//
// What isn't said of a direction fills it.
class RectanglePlace
{
public:
	// Throws a FormatException that says what is wrong.
	explicit RectanglePlace(std::string_view text);

	void Apply(Rectangle& rectangle) const;

private:
	// A share of the size around it and a distance.
	struct Length
	{
		float Share = 0;
		float Distance = 0;
	};

	struct Span
	{
		Length Min;
		Length Max;
	};

	struct Side;

	static Length ReadLength(std::string_view text);
	static Span Resolve(const Side& side);

	Span _horizontal;
	Span _vertical;
};

} // namespace rooftop
