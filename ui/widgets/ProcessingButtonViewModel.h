#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

class SceneObject;

// A button that shows that it is busy. It can be clicked all the same; the listener decides what that means.
struct ProcessingButtonViewModel : ComponentViewModelBase
{
	Property<bool> IsProcessing;
	Property<Ref<SceneObject>> ViewTransform; // where its view is, set by the view
	ActionCommand Click;

	SHOWN_WITH(ComponentViewModelBase, IsProcessing)
};

} // namespace rooftop
