/*
 * Holds the state of two pointers, an arrow at a side of a target and a point on it, which are
 * shown and sent to their targets independently.
 */
#pragma once

#include "ui/battle/marks/TutorialArrowPosition.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class SceneObject;

struct TutorialArrowViewModel : ComponentViewModelBase
{
	Property<bool> IsVisible;
	NotifyCommand<Ref<SceneObject>, TutorialArrowPosition> SnapToObject;

	SHOWN_WITH(ComponentViewModelBase, IsVisible, SnapToObject)
};

struct TutorialPointViewModel : ComponentViewModelBase
{
	Property<bool> IsVisible;
	NotifyCommand<Ref<SceneObject>> SnapToObject;

	SHOWN_WITH(ComponentViewModelBase, IsVisible, SnapToObject)
};

// The pointers of the tutorial.
struct TutorialPopupViewModel : PopupViewModelBase
{
	// Both are held by value, and the popup's view binds a child view to each.
	TutorialArrowViewModel Arrow;
	TutorialPointViewModel Point;
};

} // namespace rooftop
