#pragma once

#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IBeaconService;

// The nearest column of light, but what the town offers beside the story only if it is on the way.
std::optional<Vector3> ChooseMark(const IBeaconService& beacons, const Vector3& place);

} // namespace rooftop
