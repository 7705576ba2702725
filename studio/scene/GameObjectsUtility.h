#pragma once

#include "engine/scene/SceneObject.h"

#include <span>

namespace rooftop {

// Siblings are drawn in their order, so the last one lies on top.
class GameObjectsUtility
{
public:
	static void UpOnHierarchy(SceneObject& object);
	static void DownOnHierarchy(SceneObject& object) { object.SetSiblingIndex(0); }
	static void UnderTargetOnHierarchy(SceneObject& object, const SceneObject& target);

	// Destroys all children.
	static SceneObject& Clear(SceneObject& transform);

	// Leaves out objects that no longer exist.
	static void SetActive(std::span<const Ref<SceneObject>> objects, bool state);
};

} // namespace rooftop
