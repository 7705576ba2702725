/*
 * Builds the capsule's volume in the world; the wider of the x and z scales sets the radius, so
 * 0.5 at scales 2 and 3 gives 1.5.
 */
#include "engine/physics/CapsuleCollider.h"

namespace rooftop {

DESCRIBE_DERIVED(CapsuleCollider, Collider, Center, Radius, Height)

Volume CapsuleCollider::Fill(const Placement& world)
{
	const float radius = std::abs(Radius) * std::max(std::abs(world.Scale.x), std::abs(world.Scale.z));
	const float height = std::abs(Height * world.Scale.y);
	return Volume::Upright(world.ToOuter(Center), world.Rotation * Vector3::Up, height, radius);
}

} // namespace rooftop
