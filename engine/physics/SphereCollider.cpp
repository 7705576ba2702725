/*
 * Measures the sphere in the world: a radius of 0.5 at scale (1, -3, 2) becomes 1.5.
 */
#include "engine/physics/SphereCollider.h"

namespace rooftop {

DESCRIBE_DERIVED(SphereCollider, Collider, Center, Radius)

Volume SphereCollider::Fill(const Placement& world)
{
	const float scale = std::max({std::abs(world.Scale.x), std::abs(world.Scale.y), std::abs(world.Scale.z)});
	return Volume::Sphere(world.ToOuter(Center), std::abs(Radius) * scale);
}

} // namespace rooftop
