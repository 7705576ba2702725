#pragma once

#include "base/maths/Vector2.h"
#include "base/random/RandomServiceProvider.h"
#include "base/sequences/IEnumerableExtensions.h"

namespace rooftop {

class UiRandomUtility
{
public:
	// One of the elements, of which there must be some.
	template<class Items>
	static const auto& GetRandom(const Items& arr)
	{
		auto* picked = IEnumerableExtensions::SelectRandom(arr, *RandomServiceProvider::GetDefault());
		AssertUtils::IsValidArg(picked != nullptr, "arr");
		return *picked;
	}

	// Between the two coordinates.
	static float GetRandom(Vector2 vector)
	{
		return RandomServiceProvider::GetDefault()->Range(vector.x, vector.y);
	}
};

} // namespace rooftop
