#pragma once

#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IBeaconService;
struct PlayerMood;

// The nearest column of light. What the town offers beside the story counts only if it is on the way. While he explores it
// comes first, with the boxes that he has found, and he goes on with the story only if there is nothing else.
std::optional<Vector3> ChooseMark(const IBeaconService& beacons, const Vector3& place, const PlayerMood& mood);

} // namespace rooftop
