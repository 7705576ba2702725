/*
 * Listens on the unit's own events while enabled, and switches the objects listed for a signal's
 * type on or off.
 */
#include "game/units/parts/CinematicStateListener.h"

#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(CinematicStateListener, UnitComponent, ObjectsForCinematic)

void CinematicStateListener::WhenEnabled()
{
	_signal = Unit().Events().Subscribe<CinematicSetStateSignal>(
		[this](const CinematicSetStateSignal& signal) { SetState(signal); });
}

void CinematicStateListener::SetState(const CinematicSetStateSignal& signal) const
{
	// A type without a list is ignored. Disabling the listener leaves the objects as the last
	// signal set them.
	if (const auto* objects = ObjectsForCinematic.Find(signal.Type))
		for (const Ref<SceneObject>& object : *objects)
			if (object)
				object->SetActive(signal.State);
}

} // namespace rooftop
