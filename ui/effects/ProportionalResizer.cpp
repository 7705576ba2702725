/*
 * Sets the square's side only on enabling, in proportion to the screen: a size of 100 meant for
 * 1000 pixels becomes 200 on 2000.
 */
#include "ui/effects/ProportionalResizer.h"

#include "engine/canvas/Rectangle.h"
#include "engine/rendering/Screen.h"

namespace rooftop {

DESCRIBE_DERIVED(ProportionalResizer, Component, RectTransform, PreferredScreenHeight, PreferredSize)

void ProportionalResizer::WhenEnabled()
{
	float side = PreferredSize * static_cast<float>(Screen::Current().Height) / PreferredScreenHeight;
	RectTransform->SetWidth(side);
	RectTransform->SetHeight(side);
}

} // namespace rooftop
