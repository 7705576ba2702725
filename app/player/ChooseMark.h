#pragma once

#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IBeaconService;
struct PlayerMood;

// The nearest column of light. What the town offers beside the story counts only if it is on the way; while he explores,
// nothing else does, but for the boxes that he has found.
std::optional<Vector3> ChooseMark(const IBeaconService& beacons, const Vector3& place, const PlayerMood& mood);

} // namespace rooftop
