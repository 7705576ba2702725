#pragma once

namespace rooftop {

// A mission is over, and the player is about to lose control of the hero.
struct PlayerDisableSignal {};

// The player gave up instead of being revived.
struct RevivePlayerFailSignal {};

// All buttons and joysticks are let go of.
struct ReleaseInputSignal {};

} // namespace rooftop
