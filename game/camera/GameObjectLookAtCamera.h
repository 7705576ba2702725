#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ICameraManager;

// Turns its object towards the player's camera. It stands below another object, and is upright as that is.
class GameObjectLookAtCamera : public Component
{
public:
	bool LockYRotation = false; // turns to the sides only

	void Construct(const ICameraManager& cameraManager);
	void Update() override;

	DESCRIBED(GameObjectLookAtCamera)

private:
	Ref<SceneObject> _camera;
};

} // namespace rooftop
