#pragma once

#include "ui/core/View.h"
#include "ui/popups/SliderViewModel.h"

namespace rooftop {

class Label;
class Slider;

class SliderView : public View<SliderView, SliderViewModel>
{
public:
	Ref<rooftop::Slider> Slider; // from 0 to 1
	Ref<Label> ValueLabel;       // shows the slider's position, not the value

	Vector2 SliderRange;
	void SetSliderValue(float value);

	DESCRIBED(SliderView)

protected:
	void OnBind() override;

private:
	void OnSliderMoved(float position);
};

} // namespace rooftop
