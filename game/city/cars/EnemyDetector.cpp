/*
 * Switches a car's navigation obstacle on while something in the enemy layer is within the
 * configured radius, and off otherwise. Initialize must come first: it sets the radius and the
 * layer, and starts with the obstacle off. OnUpdate then looks again at intervals.
 */
#include "game/city/cars/EnemyDetector.h"

#include "engine/navigation/NavigationObstacle.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/core/GameTime.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(EnemyDetector, Component)

namespace {

constexpr double TimeBetweenLooks = 0.25;

} // namespace

void EnemyDetector::Initialize(const CarConfiguration& configuration)
{
	_radius = configuration.EnemyDetectorRadius;
	_enemies = Layers::Current().Find(LayerName::Enemy);
	Object().Find<NavigationObstacle>()->SetEnabled(false);
}

void EnemyDetector::OnUpdate()
{
	const double now = GameTime();
	if (now < _nextLook)
		return;
	// Counted from now, so a long frame leads to one look and not to several.
	_nextLook = now + TimeBetweenLooks;
	Object().Find<NavigationObstacle>()->SetEnabled(IsEnemyNear());
}

bool EnemyDetector::IsEnemyNear() const
{
	return !Physics::Current().IsFree(Volume::Sphere(Object().Position(), _radius), SearchFilter(_enemies, false));
}

} // namespace rooftop
