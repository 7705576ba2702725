/*
 * Ties the trigger of a scene object to a `ZoneVisit` and plays its two sets of actions, the idle
 * ones in a loop. `Construct` has to run before any trigger callback, because `_visit` is empty
 * until then. Idling and interaction share `_idle`, through which either one ends the loop that
 * runs.
 */
#include "game/interactions/objects/AbstractInteractableObject.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/BodyContact.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractInteractableObject, Component, IndicatorViewAnchor, StartActions, IdleActions)

void AbstractInteractableObject::Construct(SignalBus& signals, Container& services, IPlayerProvider& players)
{
	_signals = &signals;
	_players = &players;
	_startActions = InteractionActions(StartActions, services);
	_idleActions = InteractionActions(IdleActions, services);
	_visit.emplace(*this, [this](const IUnitBody& body) { return IsInZone(body); }, signals, players);
}

void AbstractInteractableObject::WhenTriggerEntered(Collider& visitor) { _visit->Come(visitor.Object()); }
void AbstractInteractableObject::WhenTriggerLeft(Collider& visitor) { _visit->Go(visitor.Object()); }

bool AbstractInteractableObject::IsInZone(const IUnitBody& body) const
{
	// Without a collider, or while the object is inactive, nobody counts as inside.
	auto* zone = Object().Find<Collider>();
	return zone && Object().IsActiveInHierarchy() && IsTouching(body, *zone);
}

Vector3 AbstractInteractableObject::Position() const { return Object().Position(); }

void AbstractInteractableObject::SetPositionAndRotation(const Vector3& position, const Quaternion& rotation)
{
	Object().Place(position, rotation);
}

Flow<> AbstractInteractableObject::StartIdle()
{
	_idle.Cancel();
	// A cancelled source stays cancelled, so the new loop needs a fresh one.
	_idle = CancellationSource();
	return _idleActions.Loop(_idle.Token());
}

Flow<> AbstractInteractableObject::StartInteraction()
{
	// The idle loop ends first, so that the two sets don't play together. The interaction gets an
	// empty token and can't be cancelled through `_idle`.
	_idle.Cancel();
	return _startActions.Play({});
}

} // namespace rooftop
