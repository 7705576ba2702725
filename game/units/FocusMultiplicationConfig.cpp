/*
 * Finds the multiplier of the first range that holds the focus, or 1 if none does.
 */
#include "game/units/FocusMultiplicationConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(FocusMultiplication, Multiplication, FocusBordes)
DESCRIBE(FocusMultiplicationConfig, FocusMultiplications)

float FocusMultiplicationConfig::GetMultiplication(float focus) const
{
	for (const FocusMultiplication& one : FocusMultiplications)
	{
		// The borders may stand in either order; with 0.5 and 1, a focus of 0.5 is outside and 1
		// is inside.
		const auto [low, high] = std::minmax({one.FocusBordes.x, one.FocusBordes.y});
		if (low < focus && focus <= high)
			return one.Multiplication;
	}
	return 1;
}

} // namespace rooftop
