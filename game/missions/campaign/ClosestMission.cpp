/*
 * Finds the mission nearest to the player or to a given spawn point. Both ways go through Find,
 * which measures to the start point of each mission and gives null if no family has one to offer.
 */
#include "game/missions/campaign/ClosestMission.h"

#include "base/maths/Vector3.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/MissionType.h"

#include <limits>

namespace rooftop {

std::shared_ptr<const IMissionInfo> ClosestMission::Get() const
{
	const IUnit* player = _players.Player();
	return player ? Find(player->Body().Position(), true) : nullptr;
}

std::shared_ptr<const IMissionInfo> ClosestMission::Get(const SpawnPointId& point) const
{
	return Find(_points.Get(point).Position(), false);
}

std::shared_ptr<const IMissionInfo> ClosestMission::Find(const Vector3& place, bool isFightWanted) const
{
	if (auto arena = _arena.CurrentMissionInfo())
		return arena;

	std::shared_ptr<const IMissionInfo> closest;
	float least = std::numeric_limits<float>::infinity();
	auto consider = [&](const std::shared_ptr<const IMissionInfo>& mission) {
		if (!mission)
			return;
		const float distance = Distance(_points.Get(mission->MissionStartPoint()).Position(), place);
		// The first of equals wins: at distances of 40, 25 and 25 the second mission is kept. So
		// the current mission goes before an event that is just as near.
		if (distance < least)
		{
			least = distance;
			closest = mission;
		}
	};
	const auto current = _current.CurrentMissionInfo();
	// Only the current mission is filtered by type, and only in a search from the player. Events
	// and the other families count whatever their type.
	if (current && (!isFightWanted || current->Type() == MissionType::Fight || current->Type() == MissionType::BossFight))
		consider(current);
	for (const auto& event : _events.MissionInfos())
		consider(event);
	for (const IMissionInfoProvider* other : _others)
		consider(other->CurrentMissionInfo());
	return closest;
}

} // namespace rooftop
