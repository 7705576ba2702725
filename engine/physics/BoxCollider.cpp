/*
 * Turns the box from the collider's own space into a volume in the world.
 */
#include "engine/physics/BoxCollider.h"

namespace rooftop {

DESCRIBE_DERIVED(BoxCollider, Collider, Center, Size)

Volume BoxCollider::Fill(const Placement& world)
{
	// Scale works axis by axis before the rotation: size (1, 2, 1) at scale (2, 3, 1) gives (2, 6,
	// 1).
	const Vector3 size = {Size->x * world.Scale.x, Size->y * world.Scale.y, Size->z * world.Scale.z};
	return Volume::Box(world.ToOuter(Center), size, world.Rotation);
}

} // namespace rooftop
