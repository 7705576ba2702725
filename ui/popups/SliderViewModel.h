#pragma once

#include "base/maths/Vector2.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// A value that the player slides from one end of its range to the other.
struct SliderViewModel : ComponentViewModelBase
{
	Property<float> Value;
	Property<Vector2> Range; // x the minimum, y the maximum

	SHOWN_WITH(ComponentViewModelBase, (Value, SliderValue), (Range, SliderRange))
};

} // namespace rooftop
