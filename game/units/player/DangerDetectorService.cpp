/*
 * Follows the enemies that spawn and works out the threat anew when one appears, is destroyed or
 * changes its own threat. The result goes to the skin of the current player and stays in
 * `_threat`, from which a player who spawns later gets his first value.
 */
#include "game/units/player/DangerDetectorService.h"

#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

void DangerDetectorService::Initialize()
{
	_unitSpawn = _units.OnSpawnUnit().Subscribe([this](IUnit& unit) { Follow(unit); });
	_playerSpawn = _players.OnSpawnPlayer().Subscribe([this](IUnit& player) { player.Skin().SetThreat(_threat); });
}

void DangerDetectorService::Follow(IUnit& unit)
{
	if (unit.Team() != UnitType::Enemy || !unit.EnemyController())
		return;
	_enemies.push_back({unit, unit.State().OnThreatChanged().Subscribe([this] { FindDanger(); }),
		unit.Body().OnUnitDestroyed().Subscribe([this](IUnit& gone) { Forget(gone); })});
	// The newcomer may have a threat already, and its subscription reports only later changes.
	FindDanger();
}

void DangerDetectorService::Forget(IUnit& unit)
{
	const Ref<IUnit> gone = unit;
	std::erase_if(_enemies, [&](const FollowedEnemy& enemy) { return enemy.Unit == gone; });
	FindDanger();
}

void DangerDetectorService::FindDanger()
{
	IUnit* player = _players.Player();
	_threat = 0;
	// Threats of 0.3 and 0.8 aimed at the player and 1.0 aimed at somebody else give 0.8. Without
	// a player or a pursuer it stays 0.
	for (const FollowedEnemy& enemy : _enemies)
		if (player && enemy.Unit && enemy.Unit->EnemyController()->Target() == player)
			_threat = std::max(_threat, enemy.Unit->State().Threat());
	if (player)
		player->Skin().SetThreat(_threat);
}

} // namespace rooftop
