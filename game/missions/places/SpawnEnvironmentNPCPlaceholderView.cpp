/*
 * Spawns a neutral unit when the placeholder starts, hangs it under the placeholder's own object
 * and lets the listed behaviours act on it.
 */
#include "game/missions/places/SpawnEnvironmentNPCPlaceholderView.h"

#include "base/container/Container.h"
#include "base/maths/Quaternion.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(SpawnEnvironmentUnitPlaceholderView, Component, Color, SphereRadius, SpawnBehaviours)
DESCRIBE_DERIVED(SpawnEnvironmentNPCPlaceholderView, SpawnEnvironmentUnitPlaceholderView, UnitPreset)
RULE(SpawnEnvironmentNPCPlaceholderView, UnitPreset, Needed())

void SpawnEnvironmentNPCPlaceholderView::WhenStarted()
{
	IUnit& unit = _units->SpawnNeutral(UnitPreset, Object().Position(), Quaternion::Identity);
	SceneObject& body = unit.Body().Transform();
	body.SetParent(&Object(), Placing::KeepLocal);
	// With position and rotation zeroed below the parent, the unit stands exactly where the
	// placeholder does and faces as it does, although it was spawned unturned.
	body.SetLocalPosition({});
	body.SetLocalRotation(Quaternion::Identity);
	// Comes last, so the behaviours meet a unit that is already in place.
	for (const Owned<ISpawnBehaviour>& behaviour : SpawnBehaviours)
		behaviour->Apply(unit);
}

} // namespace rooftop
