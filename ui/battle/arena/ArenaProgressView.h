#pragma once

#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Slider;

// The bar over a wave of the arena.
class ArenaProgressView : public View<ArenaProgressView, ArenaProgressViewModel>
{
public:
	Ref<Slider> ProgressSlider;
	Ref<SceneObject> RootPopup;

	void SetEnabled(bool isEnabled) { RootPopup->SetActive(isEnabled); }

	DESCRIBED(ArenaProgressView)
};

} // namespace rooftop
