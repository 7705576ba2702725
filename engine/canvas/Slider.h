#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

class Image;

// A bar that shows a value between two ends, and lets the player move it.
class Slider : public PointerEvents
{
public:
	float MinValue = 0;
	float MaxValue = 1;
	bool IsInteractable = true;
	Ref<Image> FillImage; // its fill amount follows, if there is one

	float Value() const { return _value; }

	// Stays between the ends.
	void SetValue(float value);

	Event<float> OnValueChanged;

	bool TakesSlide(Vector2) const override { return true; }
	void WhenCreated() override;

	DESCRIBED(Slider)

private:
	void Follow(const Pointer& pointer);

	float _value = 0;
	Subscription _down;
	Subscription _drag;
};

inline void Fill(Ref<Slider>& slider, float value) { slider->SetValue(value); }

} // namespace rooftop
