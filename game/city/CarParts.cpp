/*
 * Switches a car's effects and trails in its updates, by whether the player holds it back.
 */
#include "game/city/CarParts.h"

#include "engine/scene/SceneObject.h"
#include "game/city/cars/CarController.h"

namespace rooftop {

DESCRIBE_DERIVED(CarWebShootTargetsComponent, Component, LeftDoor, RightDoor)
DESCRIBE_DERIVED(CarStopEffectsComponent, Component, Effects, Trails)

void CarStopEffectsComponent::Update()
{
	const auto* car = Object().Find<CarController>();
	const bool isStopped = car && car->StopForce() > 0;
	// Without a CarController isStopped is false, so the null car is not read here and everything
	// is switched off.
	for (const Ref<SceneObject>& effect : Effects)
		effect->SetActive(isStopped && !car->State.IsCrashed());
	for (const Ref<SceneObject>& trail : Trails)
		trail->SetActive(isStopped);
}

} // namespace rooftop
