/*
 * Sweeps a sphere ahead and keeps the colliders whose objects' positions lie between both
 * distances, ends included. The far distance is both the sphere's radius and the length of its
 * path.
 */
#include "game/combat/FindAhead.h"

#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"

#include <array>

namespace rooftop {

std::vector<Ref<Collider>> FindCollidersAhead(
	const Vector3& position, const Vector3& direction, Vector2 distances, std::string_view layer)
{
	std::vector<Ref<Collider>> found;
	const auto [nearest, farthest] = distances;
	if (distances == Vector2() || nearest < 0 || farthest < 0)
		return found;
	// The cast has room for ten hits, before the distances sort out any.
	std::array<CastHit, 10> buffer;
	for (const CastHit& hit : Physics::Current().Cast(
			 buffer, Volume::Sphere(position, farthest), direction, farthest, Layers::Current().Mask({layer})))
		if (const float distance = Distance(position, hit.Collider->Object().Position());
			nearest <= distance && distance <= farthest)
			found.emplace_back(*hit.Collider);
	return found;
}

} // namespace rooftop
