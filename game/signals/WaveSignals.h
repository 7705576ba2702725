#pragma once

namespace rooftop {

// They steer the enemies of the phase that is running.

struct StartInfinityWavesSignal {};
struct StopInfinityWavesSignal {};
struct StartSingleWaveSignal {};
struct StopSingleWaveSignal {};

} // namespace rooftop
