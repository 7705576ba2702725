#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"

#include <span>
#include <vector>

namespace rooftop {

class Camera;
class IUnit;
class ThrowableEnvironment;

// Barrels and the like that stand ahead of a unit, within this range of distances. With a camera, only those in front of it.
std::vector<Ref<ThrowableEnvironment>> FindThrowables(const IUnit& unit, Vector2 distances, const Camera* camera = nullptr);

// A random one of those that still exist; null if there is none.
ThrowableEnvironment* PickThrowable(std::span<const Ref<ThrowableEnvironment>> things);

} // namespace rooftop
