/*
 * Copies the position and rotation of one object to another in a single call; scale isn't passed.
 */
#pragma once

#include "engine/scene/SceneObject.h"

namespace rooftop {

class TransformUtility
{
public:
	static void SetPositionAndRotation(SceneObject& transform, const SceneObject& targetTransform)
	{
		transform.Place(targetTransform.Position(), targetTransform.Rotation());
	}
};

} // namespace rooftop
