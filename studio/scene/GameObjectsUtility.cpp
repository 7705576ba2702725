/*
 * Changes an object's place among its siblings, and clears or switches several objects in one
 * call.
 */
#include "studio/scene/GameObjectsUtility.h"

#include <algorithm>
#include <limits>

namespace rooftop {

void GameObjectsUtility::UpOnHierarchy(SceneObject& object)
{
	// Stands for the last place without counting the siblings, and relies on SetSiblingIndex to
	// accept an index past the end.
	object.SetSiblingIndex(std::numeric_limits<int>::max());
}

void GameObjectsUtility::UnderTargetOnHierarchy(SceneObject& object, const SceneObject& target)
{
	// A target at 3 gives index 2; a target at 0 gives 0 instead of -1.
	object.SetSiblingIndex(std::max(0, target.SiblingIndex() - 1));
}

SceneObject& GameObjectsUtility::Clear(SceneObject& transform)
{
	for (SceneObject& child : transform.Children())
		child.Destroy();
	return transform;
}

void GameObjectsUtility::SetActive(std::span<const Ref<SceneObject>> objects, bool state)
{
	for (const Ref<SceneObject>& object : objects)
		if (object)
			object->SetActive(state);
}

} // namespace rooftop
