#pragma once

#include "ui/battle/arena/ArenaColors.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

// Counts down to the next mission of the arena.
class NextArenaLevelPopupView : public View<NextArenaLevelPopupView, NextArenaLevelPopupViewModel>
{
public:
	ArenaColors Colors;
	Ref<Label> NextLevelCountdownText;

	void SetArenaColor(const Color& color) { Colors.SetArenaColor(color); }
	void SetBackgroundColor(const Color& color) { Colors.SetBackgroundColor(color); }

	DESCRIBED(NextArenaLevelPopupView)
};

} // namespace rooftop
