/*
 * Describes a line's widths and colours, and sets the start width through the curve's first key.
 */
#include "engine/rendering/LineRenderer.h"

namespace rooftop {

DESCRIBE_DERIVED(LineRenderer, Renderer, WidthCurve, WidthMultiplier, StartColor, EndColor)

void LineRenderer::SetStartWidth(float width)
{
	// StartWidth multiplies, so this divides: a width of 3 at a multiplier of 2 stores 1.5.
	if (!WidthCurve.IsEmpty() && WidthMultiplier != 0)
		WidthCurve[0].Value = width / WidthMultiplier;
}

} // namespace rooftop
