#pragma once

#include "base/maths/Vector3.h"

#include <algorithm>

namespace rooftop {

// The upright box around something, from its lowest corner to its highest.
struct Bounds
{
	Vector3 Min;
	Vector3 Max;

	constexpr Vector3 Center() const { return (Min + Max) * 0.5f; }
	constexpr Vector3 Size() const { return Max - Min; }

	constexpr bool Contains(const Vector3& point) const
	{
		return Touches({point, point});
	}

	constexpr bool Touches(const Bounds& other) const
	{
		return Min.x <= other.Max.x && other.Min.x <= Max.x && Min.y <= other.Max.y && other.Min.y <= Max.y
			&& Min.z <= other.Max.z && other.Min.z <= Max.z;
	}

	// A box that is larger by so much on every side.
	constexpr Bounds Grown(float margin) const
	{
		const Vector3 all = {margin, margin, margin};
		return {Min - all, Max + all};
	}

	// The box around both.
	constexpr Bounds With(const Bounds& other) const
	{
		return {{std::min(Min.x, other.Min.x), std::min(Min.y, other.Min.y), std::min(Min.z, other.Min.z)},
			{std::max(Max.x, other.Max.x), std::max(Max.y, other.Max.y), std::max(Max.z, other.Max.z)}};
	}

	// A box around both where this one is and where it goes.
	constexpr Bounds Swept(const Vector3& way) const
	{
		const Vector3 back = {std::min(way.x, 0.0f), std::min(way.y, 0.0f), std::min(way.z, 0.0f)};
		const Vector3 ahead = {std::max(way.x, 0.0f), std::max(way.y, 0.0f), std::max(way.z, 0.0f)};
		return {Min + back, Max + ahead};
	}
};

} // namespace rooftop
