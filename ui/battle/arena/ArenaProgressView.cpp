/*
 * Describes the slider and the root object of the arena's progress view.
 */
#include "ui/battle/arena/ArenaProgressView.h"

#include "engine/canvas/Slider.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaProgressView, ViewBase, ProgressSlider, RootPopup)

} // namespace rooftop
