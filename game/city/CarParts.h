#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class SceneObject;

// Where webs pull when a hero stops a car.
class CarWebShootTargetsComponent : public Component
{
public:
	Ref<SceneObject> LeftDoor;
	Ref<SceneObject> RightDoor;

	DESCRIBED(CarWebShootTargetsComponent)
};

// Shows that a car is being stopped. Its trails stay when it has crashed.
class CarStopEffectsComponent : public Component
{
public:
	List<Ref<SceneObject>> Effects;
	List<Ref<SceneObject>> Trails;

	void Update() override;

	DESCRIBED(CarStopEffectsComponent)
};

} // namespace rooftop
