#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"

#include <span>
#include <vector>

namespace rooftop {

class Camera;
class IUnit;
class ThrowableEnvironment;

// Barrels and the like that stand ahead of somebody, from and to so many metres away. With a camera, only those before it.
std::vector<Ref<ThrowableEnvironment>> FindThrowables(const IUnit& unit, Vector2 distances, const Camera* camera = nullptr);

// Any of those that are still there; null if none is.
ThrowableEnvironment* PickThrowable(std::span<const Ref<ThrowableEnvironment>> things);

} // namespace rooftop
