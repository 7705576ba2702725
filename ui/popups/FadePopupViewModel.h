#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Covers the screen while scenes change.
struct FadePopupViewModel : PopupViewModelBase
{
	Property<bool> IsLoadingSpriteEnabled;     // a picture in place of a plain colour
	NotifyCommand<bool> OnFadeAnimationFinish; // whether it covers the screen now

	SHOWN_WITH(PopupViewModelBase, IsLoadingSpriteEnabled)
};

} // namespace rooftop
