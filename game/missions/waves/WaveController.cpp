/*
 * Creates enemies for action points and wakes them when they are let in. SpawnUnits makes one for
 * each unit of each point and notes point and unit in _seats. Activate finds that seat again by
 * the enemy's index, so _seats and the calls of AddEnemy must keep the same order.
 */
#include "game/missions/waves/WaveController.h"

#include "base/AssertUtils.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/IEnemyController.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/waves/WaveConfig.h"
#include "game/missions/waves/WaveFight.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

float WaveController::StartNextWaveCondition() const { return _config.SpawnNextCondition; }

Flow<> WaveController::SpawnUnits(bool isOneAFrame)
{
	_seats.clear();
	// Missing points are skipped and take no seat. Points with 2 and 3 units fill the seats 0 to
	// 4, so index 3 is unit 1 of the second point.
	for (const Ref<ActionPoint>& point : _config.ActionPoints)
		for (int i = 0; point && i < point->GetTotalUnitsCount(); ++i)
		{
			Spawn(*point, i);
			if (isOneAFrame)
				co_await NextFrame();
		}
}

void WaveController::Spawn(ActionPoint& point, int unitIndex)
{
	const WaveUnitGroupConfig& group = point.GetUnitGroup(unitIndex);
	AssertUtils::NotNull(group.Preset, "Preset");
	IUnit& enemy = Fight().SpawnEnemy(group.Preset, point.GetInstancePointInfo(unitIndex));
	_seats.push_back({point, unitIndex});
	AddEnemy(enemy);
	if (IEnemyController* mind = enemy.EnemyController())
	{
		// Asked separately from the place where he was created, as the point may give another one.
		const SpawnPlace place = point.GetActionPointInfo(unitIndex);
		mind->SetSpawnPosition(place.Position, place.Rotation);
	}
}

void WaveController::Activate(IUnit& enemy, int index)
{
	IEnemyController* mind = enemy.EnemyController();
	// Set before the AI is switched on, so that it knows from the start whether to walk to a place
	// first.
	if (mind)
		mind->SetHasSpawningPoint(!_config.InstantSpawnOnPoints);
	enemy.Body().Transform().SetActive(true);
	enemy.SetActive(true);
	if (mind)
		mind->SetEnableAI(true);
	const Seat& seat = _seats[index];
	// The point may be gone by now, and its behaviours are then left out.
	if (seat.Point)
		for (const Owned<ISpawnBehaviour>& behaviour : seat.Point->GetUnitGroup(seat.UnitIndex).SpawnBehaviours)
			behaviour->Apply(enemy);
}

bool WaveController::IsPlaceGone() const
{
	return std::ranges::none_of(_config.ActionPoints, [](const Ref<ActionPoint>& point) { return IsStanding(point.Get()); });
}

} // namespace rooftop
