#pragma once

#include "ui/battle/TutorialArrowPosition.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class SceneObject;

struct TutorialArrowViewModel : ComponentViewModelBase
{
	Property<bool> IsVisible;
	NotifyCommand<Ref<SceneObject>, TutorialArrowPosition> SnapToObject;
};

struct TutorialPointViewModel : ComponentViewModelBase
{
	Property<bool> IsVisible;
	NotifyCommand<Ref<SceneObject>, std::function<void()>> SnapToObject; // what is done first may be empty
};

// The pointers of the tutorial.
struct TutorialPopupViewModel : PopupViewModelBase
{
	TutorialArrowViewModel Arrow;
	TutorialPointViewModel Point;
};

} // namespace rooftop
