/*
 * Builds a car with a collider, a layer and a status but no driving, for tests that only need
 * something to hit or hold.
 */
#include "tests/game/city/ParkedCar.h"

#include "base/Errors.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/skills/IWebHandle.h"

namespace rooftop {

DESCRIBE_DERIVED(ParkedCar, Component)

IWebHandle* ParkedCar::Handle() const { return Object().Find<IWebHandle>(); }
// Code that needs a configuration can't be tested with this car.
const CarConfiguration& ParkedCar::Configuration() const { throw NotImplementedException("Configuration"); }

ParkedCar& Park(const Vector3& place)
{
	SceneObject& object = Scenes::Current().Create("Car");
	object.SetPosition(place);
	object.SetLayer(Layers::Current().Find("Car"));
	object.Add<BoxCollider>().Size = Vector3(2, 3, 1);
	auto& car = object.Add<ParkedCar>();
	// Both are set, so the car starts undamaged.
	car.Status().Health = car.Status().MaxHealth = 5;
	return car;
}

} // namespace rooftop
