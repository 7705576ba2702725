/*
 * Turns the horizontal place of a finger on the rectangle into a value between the two ends.
 * Touches and drags both go through Follow to SetValue, which limits the value, fills the bar and
 * tells listeners when it has changed.
 */
#include "engine/canvas/Slider.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Slider, PointerEvents, MinValue, MaxValue, IsInteractable, (FillImage, Optional))

void Slider::SetValue(float value)
{
	value = std::max(MinValue, std::min(value, MaxValue));
	// Done before the comparison below, so the bar is brought up to date even if the value stays
	// the same.
	if (FillImage && MaxValue > MinValue)
		FillImage->FillAmount = (value - MinValue) / (MaxValue - MinValue);
	if (value == _value)
		return;
	_value = value;
	OnValueChanged.Raise(value);
}

void Slider::WhenCreated()
{
	SetValue(_value); // between the authored ends, and so that the bar shows it
	_down = OnDown.Subscribe([this](const Pointer& pointer) { Follow(pointer); });
	_drag = OnDrag.Subscribe([this](const Pointer& pointer) { Follow(pointer); });
}

void Slider::Follow(const Pointer& pointer)
{
	const Rectangle* rectangle = Object().Find<Rectangle>();
	if (!rectangle || !IsInteractable || !CanvasGroup::IsInteractableAt(Object()))
		return;
	Rect area = rectangle->Area();
	float distance = rectangle->FromScreen(pointer.Position).x - area.x;
	// 50 of a width of 200, between 0 and 10, gives 2.5. A finger beyond the edges gives a value
	// outside, which SetValue limits.
	if (area.width > 0)
		SetValue(MinValue + distance / area.width * (MaxValue - MinValue));
}

} // namespace rooftop
