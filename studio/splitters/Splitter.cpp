/*
 * Works out the segments between split points: the range lookup supplies the outer ends 0 and 1,
 * and both the length and the search for a number build on it. Moving a point keeps the list in
 * order by pushing its neighbours along.
 */
#include "studio/splitters/Splitter.h"

#include "base/text/NumberText.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(Splitter, ArrCount, Arr)

Vector2 Splitter::GetRange(int segment) const
{
	// The count itself is a valid segment, the one behind the last point: with points {0.3, 0.7},
	// segment 2 is 0.7..1.
	if (Arr.IsEmpty() || segment < 0 || segment > Arr.Count())
		return Vector2::Zero;
	return {segment == 0 ? 0 : Arr[segment - 1], segment == Arr.Count() ? 1 : Arr[segment]};
}

float Splitter::GetLength(int segment) const
{
	Vector2 range = GetRange(segment);
	return range.y - range.x;
}

int Splitter::GetIndexOfChance(float chance) const
{
	for (int segment = 0; segment <= Arr.Count(); ++segment)
	{
		Vector2 range = GetRange(segment);
		if (range.x <= chance && chance <= range.y)
			return segment;
	}
	return 0;
}

void Splitter::UpdatePointValue(float value, int point)
{
	if (!IndexOnRange(point))
		return;
	value = Clamp01(value);
	Arr[point] = value;
	// Each loop may stop at the first point that is in order, as those beyond it are too: moving
	// point 0 of {0.2, 0.5, 0.9} to 0.6 gives {0.6, 0.6, 0.9}.
	for (int before = point - 1; before >= 0 && Arr[before] > value; --before)
		Arr[before] = value;
	for (int after = point + 1; after < Arr.Count() && Arr[after] < value; ++after)
		Arr[after] = value;
}

std::string Splitter::SplitterValues() const
{
	std::string text;
	for (float point : Arr)
		text += (text.empty() ? "" : ":") + NumberText(point);
	return text;
}

List<float> Splitter::ParsePoints(std::string_view text)
{
	List<float> points;
	for (std::size_t start = 0, end = 0; end != text.npos; start = end + 1)
	{
		// The last piece has no colon behind it; the length then reaches past the text and substr
		// cuts it there.
		end = text.find(':', start);
		points.Add(ParseNumber<float>(text.substr(start, end - start)));
	}
	return points;
}

void Splitter::ResizePoints(int count)
{
	int oldCount = Arr.Count();
	float last = oldCount == 0 ? 0 : Arr[oldCount - 1];
	std::vector<float> points(Arr.begin(), Arr.begin() + std::min(oldCount, count));
	// Growing {0.4} to three points cuts the remaining 0.6 into three steps of 0.2, which gives
	// {0.4, 0.6, 0.8}.
	for (int i = oldCount; i < count; ++i)
		points.push_back(last + (1 - last) / (count + 1 - oldCount) * (i - oldCount + 1));
	Arr = List<float>(std::move(points));
}

} // namespace rooftop
