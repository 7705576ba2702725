/*
 * Switches a mission's object between interactable and not, and reports the start and end of its
 * interaction to analytics. The actions themselves are played by the base class, between the two
 * reports.
 */
#include "game/interactions/objects/InteractableObject.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/camera/IBeaconService.h"
#include "game/interactions/InteractionSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(InteractableObject, AbstractInteractableObject, Label, DisableWhenNonInteraction)

void InteractableObject::Construct(IBeaconService& beacons, IAnalytics& analytics)
{
	_beacons = &beacons;
	_analytics = &analytics;
}

void InteractableObject::SetInteractionState(bool isInteractable)
{
	// Without this setting the object stays active and its beacon is left alone; only the state
	// and the signal change.
	if (DisableWhenNonInteraction)
	{
		Object().SetActive(isInteractable);
		if (!isInteractable)
			_beacons->TurnOff(_indicatorType);
	}
	// Stored before the signal, so that a listener who asks `IsInteractable` gets the new value.
	_isInteractable = isInteractable;
	Signals().Tell(InteractableObjectStateChangedSignal{*this, isInteractable});
}

Flow<> InteractableObject::StartInteraction()
{
	IAnalytics& analytics = *_analytics; // the object may be gone at the end
	// Built before the wait, as `Name()` needs the object; both events carry the same name.
	const EventData what = {{"InteractableObjectName", Name()}};
	analytics.SendProductEvent("ChatStarted", what);
	co_await AbstractInteractableObject::StartInteraction();
	analytics.SendProductEvent("ChatFinished", what);
}

} // namespace rooftop
