#pragma once

#include "ui/core/View.h"
#include "ui/heroes/GadgetSelectViewModel.h"

namespace rooftop {

// A dot for each step, the first ones filled.
class DotProgressView : public View<DotProgressView, DotProgressViewModel>
{
public:
	Ref<SceneObject> DotsContainer;
	std::shared_ptr<const SceneObject> DotFilledPrototype;
	std::shared_ptr<const SceneObject> DotEmptyPrototype;

	void SetMaxValue(int) { Refresh(); }
	void SetCurrentValue(int) { Refresh(); }

	DESCRIBED(DotProgressView)

private:
	void Refresh();
};

} // namespace rooftop
