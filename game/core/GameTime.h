#pragma once

#include "engine/frame/FrameLoop.h"

namespace rooftop {

// Seconds of the game: they stand still in a pause, and pass slowly in slow motion.
inline double GameTime() { return FrameLoop::Current().Time().Time(); }

// The seconds of the game that this frame takes, or this physics step.
inline float FrameTime() { return FrameLoop::Current().Time().DeltaTime(); }

} // namespace rooftop
