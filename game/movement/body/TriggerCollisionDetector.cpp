/*
 * Makes a sphere trigger under a unit's body and reports what enters and leaves it.
 * `AddTriggerDetector` creates the object, lets `Initialize` add the physics parts and puts it on
 * the decor layer. `Contains` measures against the sphere at once instead of relying on the
 * events.
 */
#include "game/movement/body/TriggerCollisionDetector.h"

#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/movement/BodyContact.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(TriggerCollisionDetector, Component)

ITriggerCollisionDetector& AddTriggerDetector(const IUnit& unit, std::string name)
{
	SceneObject& object = Scenes::Current().Create(std::move(name), &unit.Body().Transform());
	auto& detector = object.Add<TriggerCollisionDetector>();
	// Has to come before `SetRadius` and `Contains`, which use the sphere without testing that it
	// exists.
	detector.Initialize();
	return detector.SetLayer(Layers::Current().Find(LayerName::EnvironmentDecor));
}

void TriggerCollisionDetector::Initialize()
{
	// Kinematic, so that forces and gravity don't pull it away from the unit.
	Object().Add<Rigidbody>().IsKinematic = true;
	Object().Add<SphereCollider>().IsTrigger = true;
}

bool TriggerCollisionDetector::Contains(const IUnitBody& body) const
{
	// An inactive detector contains nobody, wherever the body is.
	return IsActive() && IsTouching(body, *Object().Find<SphereCollider>());
}

bool TriggerCollisionDetector::IsActive() const { return Object().IsActiveInHierarchy(); }

void TriggerCollisionDetector::SetActive(bool isActive) { Object().SetActive(isActive); }

TriggerCollisionDetector& TriggerCollisionDetector::SetRadius(float radius)
{
	Object().Find<SphereCollider>()->Radius = radius;
	// Returned so that calls can be chained.
	return *this;
}

TriggerCollisionDetector& TriggerCollisionDetector::SetLayer(Layer layer)
{
	Object().SetLayer(layer);
	return *this;
}

void TriggerCollisionDetector::WhenTriggerEntered(Collider& other) { _entered.Tell(other.Object()); }

void TriggerCollisionDetector::WhenTriggerLeft(Collider& other) { _left.Tell(other.Object()); }

} // namespace rooftop
