#include "ui/popups/SliderView.h"

#include "base/text/Format.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"

namespace rooftop {

DESCRIBE_DERIVED(SliderView, ViewBase, Slider, ValueLabel)

namespace {

// When the player's own move comes back as a value, it must not move the slider again.
constexpr float Tolerance = 0.01f;

} // namespace

void SliderView::SetSliderValue(float value)
{
	const auto [min, max] = SliderRange;
	const float position = min == max ? 0 : Clamp01((value - min) / (max - min));
	ValueLabel->Text = Format("{0:0.00}", position);
	if (std::abs(position - Slider->Value()) >= Tolerance)
		Slider->SetValue(position);
}

void SliderView::OnBind()
{
	SetSliderValue(ViewModel()->Value.Value()); // the value came before its range
	WhileBound(Slider->OnValueChanged.Subscribe([this](float position) { OnSliderMoved(position); }));
}

void SliderView::OnSliderMoved(float position)
{
	const auto [min, max] = SliderRange;
	ViewModel()->Value.Set(min + Clamp01(position) * (max - min));
}

} // namespace rooftop
