/*
 * Keeps track of the one player who visits a zone and signals his entry and leaving. `Come` waits
 * until he is on foot before `Enter` notes him; `Go` and `End` signal only for a visitor who was
 * noted. `Follow` passes the visit on when a new player spawns.
 */
#include "game/interactions/ZoneVisit.h"

#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/movement/BodyContact.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

ZoneVisit::ZoneVisit(IInteractableObject& place, IsInside isInside, SignalBus& signals, const IPlayerProvider& players)
	: _place(place), _isInside(std::move(isInside)), _signals(signals),
	  _playerSpawn(players.OnSpawnPlayer().Subscribe([this](IUnit& player) { Follow(player); }))
{
}

void ZoneVisit::Come(const SceneObject& visitor)
{
	if (IUnit* player = FindPlayer(visitor))
		_coming.Start(EnterOnFoot(*player));
}

Flow<> ZoneVisit::EnterOnFoot(Ref<IUnit> player)
{
	const bool hasCome = co_await ComesOnFoot(player, _isInside);
	if (hasCome)
		Enter(*player);
}

void ZoneVisit::Enter(IUnit& player)
{
	if (_visitor == Ref<IUnit>(player))
		return; // one who was born in the zone is noticed twice
	_visitor = player;
	_signals.Tell(UnitEnterToInteractionZoneSignal{player, _place});
}

// On any layer, since a skill may have changed it.
void ZoneVisit::Go(const SceneObject& visitor)
{
	if (auto* unit = visitor.Find<IUnit>(); unit && _visitor == Ref<IUnit>(*unit))
		End();
}

void ZoneVisit::End()
{
	// Drops an entry that still waits for a skill to end, or it could be signalled after the zone
	// has gone.
	_coming.Stop();
	// The visitor is cleared before listeners hear of it, so a second `End` tells nothing.
	if (_visitor.IsSet())
		_signals.Tell(UnitLeaveInteractionZoneSignal{std::exchange(_visitor, {}), _place});
}

void ZoneVisit::Follow(IUnit& player)
{
	if (!_visitor.IsSet())
		return;
	// The new player takes over without a leave signal for the old one.
	if (_isInside(player.Body()))
		Enter(player);
	else
		End();
}

} // namespace rooftop
