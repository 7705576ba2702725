/*
 * Finds the unit behind a collider or a character controller that touches the area, and hands it
 * to the configured actions. Both kinds of touch end in `UnitEntered`, so they start the same
 * actions.
 */
#include "game/interactions/areas/UnitDetectorAreaCollider.h"

#include "engine/assets/ContentRule.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/areas/UnitDetectorAreaActions.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitDetectorAreaCollider, Component, EnterActions, ExitActions)
RULE(UnitDetectorAreaCollider, EnterActions, Needed())

void UnitDetectorAreaCollider::UnitEntered(IUnit& unit) { EnterActions->TryStart(unit); }

void UnitDetectorAreaCollider::UnitEscaped(IUnit& unit)
{
	// Content must provide EnterActions but may leave this one out, so only this one is tested.
	if (ExitActions)
		ExitActions->TryStart(unit);
}

void UnitDetectorAreaCollider::WhenTriggerEntered(Collider& visitor)
{
	// Whatever has no unit on its object is ignored.
	if (auto* unit = visitor.Object().Find<IUnit>())
		UnitEntered(*unit);
}

void UnitDetectorAreaCollider::WhenHitByCharacter(CharacterController& visitor)
{
	if (auto* unit = visitor.Object().Find<IUnit>())
		UnitEntered(*unit);
}

} // namespace rooftop
