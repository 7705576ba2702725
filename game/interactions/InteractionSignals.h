/*
 * Messages for the signal bus about interactable objects: that they come and go, who enters their
 * zone, and whether they can be used.
 */
#pragma once

#include "base/Ref.h"

namespace rooftop {

class IInteractableObject;
class IUnit;

struct OnSpawnedInteractableObjectSignal
{
	Ref<IInteractableObject> InteractableObject;
};

struct OnBeginDestroyInteractableObjectSignal
{
	Ref<IInteractableObject> InteractableObject;
};

struct UnitEnterToInteractionZoneSignal
{
	Ref<IUnit> Unit;
	Ref<IInteractableObject> InteractableObject;
};

struct UnitLeaveInteractionZoneSignal
{
	Ref<IUnit> Unit;
	Ref<IInteractableObject> InteractableObject;
};

// `UnitInteractionController` sends this at each call of `SetInteractionState`, so the value may
// equal the last one.
struct InteractableObjectStateChangedSignal
{
	Ref<IInteractableObject> InteractableObject;
	bool IsInteractable = false;
};

// The player pressed the button, but the object can't be used now.
struct InteractionWithObjectFailedSignal
{
	Ref<IInteractableObject> InteractableObject;
};

} // namespace rooftop
