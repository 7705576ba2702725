/*
 * Answers whether a point lies in one of several collider boxes, and how high the boxes around it
 * reach.
 */
#include "game/skills/webs/WebSwingVolumeProvider.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WebSwingVolumeProvider, Component, Colliders)

void WebSwingVolumeProvider::WhenCreated()
{
	// Adds the children's colliders to those already listed, one at most for each child.
	for (const SceneObject& child : Object().Children())
		if (auto* collider = child.Find<Collider>())
			Colliders.Add(*collider);
}

bool WebSwingVolumeProvider::Contains(const Vector3& point) const
{
	// An empty reference is passed over, so a collider that is gone doesn't count.
	return std::ranges::any_of(
		Colliders, [&](const Ref<Collider>& collider) { return collider && collider->Bounds().Contains(point); });
}

float WebSwingVolumeProvider::GetMaxHeight(const Vector3& point) const
{
	float highest = 0;
	for (const Ref<Collider>& collider : Colliders)
		if (collider && collider->Bounds().Contains(point))
			highest = std::max(highest, collider->Bounds().Max.y);
	return highest;
}

} // namespace rooftop
