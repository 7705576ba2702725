#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

#include <string_view>
#include <vector>

namespace rooftop {

// The colliders on that layer that a sphere meets on its way ahead, if their positions lie between both distances.
std::vector<Ref<Collider>> FindCollidersAhead(
	const Vector3& position, const Vector3& direction, Vector2 distances, std::string_view layer);

// Finds things of a kind that stand ahead, such as barrels to throw. Finds nothing without distances.
//
//     const auto barrels = FindComponentsAhead<ThrowableEnvironment>(body.Position(), body.Forward(), {1, 8}, "DestroyableObject");
template<class T>
std::vector<Ref<T>> FindComponentsAhead(
	const Vector3& position, const Vector3& direction, Vector2 distances, std::string_view layer)
{
	std::vector<Ref<T>> found;
	for (const Ref<Collider>& collider : FindCollidersAhead(position, direction, distances, layer))
		if (T* thing = collider->Object().Find<T>())
			found.emplace_back(*thing);
	return found;
}

} // namespace rooftop
