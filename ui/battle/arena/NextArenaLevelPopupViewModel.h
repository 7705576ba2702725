#pragma once

#include "base/maths/Color.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The countdown to the next level of the arena.
struct NextArenaLevelPopupViewModel : PopupViewModelBase
{
	Property<int> NextLevelCountText; // seconds left
	Property<Color> ArenaColor;
	Property<Color> BackgroundColor;
	ActionCommand ShowTimer;
	ActionCommand HideTimer;

	SHOWN_WITH(PopupViewModelBase, (NextLevelCountText, NextLevelCountdownText), ArenaColor, BackgroundColor)
};

} // namespace rooftop
