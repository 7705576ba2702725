#pragma once

#include "engine/frame/FrameLoop.h"

namespace rooftop {

// Seconds of the game: they stand still in a pause, and pass slowly in slow motion.
inline double GameTime() { return FrameLoop::Current().Time().Time(); }

} // namespace rooftop
