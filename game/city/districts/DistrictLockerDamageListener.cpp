/*
 * Hurts a unit again and again while it touches the damage surface of a locked district. Entering
 * starts a flow, and leaving clears `_surface`, which ends the loop at its next check.
 */
#include "game/city/districts/DistrictLockerDamageListener.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE(DistrictLockerDamageConfig, Damage, DamageDelay)
DESCRIBE_DERIVED(DistrictLockerDamageListener, UnitComponent, DamageConfig)

void DistrictLockerDamageListener::WhenTriggerEntered(Collider& other)
{
	if (!DamageConfig || other.Object().Layer() != Layers::Current().Find(LayerName::DistrictLockerDamageSurface))
		return;
	_surface = other;
	// Without this, a second surface would add another flow and the unit would be hurt twice as
	// often.
	_damage.Stop();
	_damage = Flows().Start(Hurt());
}

void DistrictLockerDamageListener::WhenTriggerLeft(Collider& other)
{
	// Leaving an earlier surface does not end the damage of the one entered since.
	if (_surface.Get() == &other)
		_surface = nullptr;
}

// The damage also ends with the surface, which is switched off when the district opens.
Flow<> DistrictLockerDamageListener::Hurt()
{
	while (_surface && _surface->IsRunning())
	{
		Unit().TakeHit(DamageConfig->Damage.Copy());
		co_await Seconds(DamageConfig->DamageDelay);
	}
}

} // namespace rooftop
