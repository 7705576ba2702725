/*
 * Fills the player's health up to the maximum, if there is a player.
 */
#include "game/flow/squad/PlayerHealth.h"

#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

void PlayerHealth::Restore()
{
	// Health above the maximum isn't cut: with a maximum of 100, 40 becomes 100 and 120 stays.
	if (IUnit* player = _players.Player())
		player->State().SetHealth(std::max(player->Health().MaxHp(), player->Health().CurrentHp()));
}

} // namespace rooftop
