#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

// Divides 0..1 into segments, one more than there are split points, which stand in non-decreasing order.
struct Splitter
{
	int ArrCount = 1; // a number for the content's author; the game doesn't read it
	List<float> Arr = {0};

	// Start and end of a segment; zeros if there is no such segment.
	Vector2 GetRange(int segment) const;
	float GetLength(int segment) const;

	// The first segment that holds the number, both ends included; the first of all where none does.
	int GetIndexOfChance(float chance) const;

	// Moves a split point and pushes along the points that are in its way.
	void UpdatePointValue(float value, int point);

	bool IndexOnRange(int point) const { return 0 <= point && point < Arr.Count(); }

	// The split points as a text, with colons between them.
	std::string SplitterValues() const;

	DESCRIBED(Splitter)

protected:
	static List<float> ParsePoints(std::string_view text);

	// Keeps the points that are there; new ones divide the rest evenly.
	void ResizePoints(int count);
};

} // namespace rooftop
