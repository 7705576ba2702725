/*
 * While enabled, looks for a zip point on every tick for the current player, and sets the provider
 * up for each player who spawns.
 */
#include "game/skills/webs/WebHandlesScanner.h"

#include "game/core/GameTime.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

void WebHandlesScanner::Enable()
{
	if (_isEnabled)
		return;
	_isEnabled = true;
	_spawn = _players.OnSpawnPlayer().Subscribe([this](IUnit& player) { _places.SetConfigurationForUnit(player); });
	// A player who is already there may have spawned before the subscription.
	if (const IUnit* player = _players.Player())
		_places.SetConfigurationForUnit(*player);
}

void WebHandlesScanner::Disable()
{
	_isEnabled = false;
	_spawn = {};
}

void WebHandlesScanner::Tick()
{
	const IUnit* player = _isEnabled ? _players.Player() : nullptr;
	// No search while time stands still.
	if (player && FrameTime() != 0)
		_places.SearchPointForZipping(player->Body());
}

} // namespace rooftop
