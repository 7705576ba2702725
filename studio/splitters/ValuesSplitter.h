#pragma once

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Color.h"
#include "base/random/Random.h"
#include "studio/splitters/Splitter.h"

#include <algorithm>

namespace rooftop {

// Gives every segment a value, so that the lengths of the segments are the weights of the values. An asset of another
// type of value is described like those below.
template<class T>
struct ValuesSplitter : Splitter
{
	List<T> Values = {T()};

	const T& GetValueOfChance(float chance) const
	{
		int segment = GetIndexOfChance(chance);
		if (segment >= Values.Count())
			throw ArgumentOutOfRangeException("The splitter has fewer values than segments.", "chance");
		return Values[segment];
	}

	const T& GetRandomValue() const { return GetValueOfChance(Random::OfEngine().NextFloat()); }

	// Makes so many split points and one value more. The old points and values stay as far as there is room.
	void UpdateSize(int newSize)
	{
		AssertUtils::GreaterOrEqual(newSize, "newSize", 0, "zero");
		std::vector<T> values(newSize + 1);
		int kept = Arr.IsEmpty() ? 0 : std::min({Arr.Count(), newSize, Values.Count() - 1}) + 1;
		std::copy_n(Values.begin(), kept, values.begin());
		Values = List<T>(std::move(values));
		ResizePoints(newSize);
	}

	void SetSplitterValues(std::string_view text)
	{
		List<float> points = ParsePoints(text);
		UpdateSize(points.Count());
		Arr = std::move(points);
	}

	DESCRIBED(ValuesSplitter)
};

using ValueIntSplitter = ValuesSplitter<int>;
using ValuesColorSplitter = ValuesSplitter<Color>;
using ValuesStringSplitter = ValuesSplitter<Text>;

} // namespace rooftop
