#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The tangents are slopes on either side of the key. An infinite one keeps the value of the key before it and jumps at
// the next.
struct CurveKey
{
	float Time = 0;
	float Value = 0;
	float InTangent = 0;
	float OutTangent = 0;

	friend bool operator==(const CurveKey&, const CurveKey&) = default;
};

// An authored curve: its keys in the order of their times. Documents hold it as that list.
class Curve : public List<CurveKey>
{
public:
	using List::List;

	// Rises from 0 to 1 at a steady pace.
	static Curve Steady() { return {{0, 0, 1, 1}, {1, 1, 1, 1}}; }

	// Before the first key and after the last their values hold. A curve without keys is 0.
	float Evaluate(float time) const;
};

template<> struct ValueDescription<Curve> : ValueDescription<List<CurveKey>> {};

} // namespace rooftop
