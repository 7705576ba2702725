/*
 * Remembers the main camera's object once, in `Construct`, and turns its own object towards it at
 * each update. Without a camera the object stays as it is.
 */
#include "game/camera/GameObjectLookAtCamera.h"

#include "base/container/Container.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"

namespace rooftop {

DESCRIBE_DERIVED(GameObjectLookAtCamera, Component, LockYRotation)

void GameObjectLookAtCamera::Construct(const ICameraManager& cameraManager)
{
	if (const Camera* camera = cameraManager.MainCamera())
		_camera = camera->Object();
}

void GameObjectLookAtCamera::Update()
{
	if (!_camera)
		return;
	Vector3 direction = _camera->Position() - Object().Position();
	// Without the difference in height the object doesn't tilt: (3, 4, 0) becomes (3, 0, 0).
	if (LockYRotation)
		direction.y = 0;
	const SceneObject* parent = Object().Parent();
	Object().SetRotation(Quaternion::Look(direction, parent ? parent->Up() : Vector3::Up));
}

} // namespace rooftop
