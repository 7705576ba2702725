/*
 * Copies the main camera's rotation instead of aiming at its position; without a main camera the
 * object keeps its rotation.
 */
#include "studio/canvas/UILookAtCamera.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(UILookAtCamera, Component)

void UILookAtCamera::LateUpdate()
{
	if (const Camera* camera = Camera::FindMain())
		Object().SetRotation(camera->Object().Rotation());
}

} // namespace rooftop
