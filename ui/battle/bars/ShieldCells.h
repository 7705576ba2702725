#pragma once

#include "base/maths/Maths.h"

#include <cmath>

namespace rooftop {

// Each cell of a shield holds a hundred points. A cell that is used up can't be seen.
template<class Cells>
void ShowShield(const Cells& cells, float points)
{
	constexpr float ShieldCellCapacity = 100;
	const bool isWhole = std::fmod(points, ShieldCellCapacity) == 0;
	for (float left = points; const auto& cell : cells)
	{
		const float fill = Clamp01(left / ShieldCellCapacity);
		left -= ShieldCellCapacity;
		if (isWhole || fill == 0)
			cell->SetHealthNoImpact(fill);
		else
			cell->SetHealthImpact(fill);
		cell->SetIsVisible(fill > 0);
	}
}

} // namespace rooftop
