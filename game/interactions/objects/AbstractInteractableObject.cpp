#include "game/interactions/objects/AbstractInteractableObject.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/movement/BodyContact.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractInteractableObject, Component, IndicatorViewAnchor, StartActions, IdleActions)

void AbstractInteractableObject::Construct(SignalBus& signals, Container& services, IPlayerProvider& players)
{
	_signals = &signals;
	_players = &players;
	_startActions = InteractionActions(StartActions, services);
	_idleActions = InteractionActions(IdleActions, services);
	_playerSpawn = players.OnSpawnPlayer().Subscribe([this](IUnit& player) { FollowPlayer(player); });
}

void AbstractInteractableObject::WhenTriggerEntered(Collider& visitor)
{
	if (IUnit* player = FindPlayer(visitor))
		Flows().Start(EnterOnFoot(*player));
}

Flow<> AbstractInteractableObject::EnterOnFoot(Ref<IUnit> player)
{
	const std::function<bool(const IUnitBody&)> isInside = [this](const IUnitBody& body) { return IsInZone(body); };
	const bool hasCome = co_await ComesOnFoot(player, isInside);
	if (hasCome && _visitor != player)
		Enter(*player);
}

bool AbstractInteractableObject::IsInZone(const IUnitBody& body) const
{
	auto* zone = Object().Find<Collider>();
	return zone && Object().IsActiveInHierarchy() && IsTouching(body, *zone);
}

// The player may leave on any layer, since a skill may have changed it.
void AbstractInteractableObject::WhenTriggerLeft(Collider& visitor)
{
	if (auto* unit = visitor.Object().Find<IUnit>(); unit && _visitor == Ref<IUnit>(*unit))
		Leave();
}

void AbstractInteractableObject::WhenDisabled()
{
	if (_visitor.IsSet())
		Leave();
}

void AbstractInteractableObject::Enter(IUnit& player)
{
	_visitor = player;
	_signals->Tell(UnitEnterToInteractionZoneSignal{player, *this});
}

void AbstractInteractableObject::Leave()
{
	_visitor = {};
	_signals->Tell(UnitLeaveInteractionZoneSignal{*this});
}

// The next hero takes the place of the one who stood there.
void AbstractInteractableObject::FollowPlayer(IUnit& player)
{
	if (!_visitor.IsSet())
		return;
	if (IsInZone(player.Body()))
		Enter(player);
	else
		Leave();
}

Vector3 AbstractInteractableObject::Position() const { return Object().Position(); }

void AbstractInteractableObject::SetPositionAndRotation(const Vector3& position, const Quaternion& rotation)
{
	Object().Place(position, rotation);
}

Flow<> AbstractInteractableObject::StartIdle()
{
	_idle.Cancel();
	_idle = CancellationSource();
	return _idleActions.Loop(_idle.Token());
}

Flow<> AbstractInteractableObject::StartInteraction()
{
	_idle.Cancel();
	return _startActions.Play({});
}

} // namespace rooftop
