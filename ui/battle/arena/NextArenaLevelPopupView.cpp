/*
 * Describes the arena's colour set and the countdown popup that holds one.
 */
#include "ui/battle/arena/NextArenaLevelPopupView.h"

namespace rooftop {

DESCRIBE(ArenaColors, ArenaColorImages, ArenaColorTexts, BackgroundColorImages)
DESCRIBE_DERIVED(NextArenaLevelPopupView, ViewBase, Colors, NextLevelCountdownText)

} // namespace rooftop
