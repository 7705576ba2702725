#pragma once

#include "ui/core/View.h"
#include "ui/heroes/CharacterSelectViewModel.h"

namespace rooftop {

class Image;
class Label;

// How much of something there is: "3 / 4".
class ProgressView : public View<ProgressView, ProgressViewModel>
{
public:
	Ref<Image> ProgressImage; // is filled
	Ref<rooftop::Label> Label; // may be missing

	void SetCurrentValue(int) { Refresh(); }
	void SetTargetValue(int) { Refresh(); }

	DESCRIBED(ProgressView)

private:
	void Refresh();
};

} // namespace rooftop
