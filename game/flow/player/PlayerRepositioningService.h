#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "game/flow/IPlayerRepositioningService.h"

namespace rooftop {

class IArenaMissionInfoProvider;
class ICurrentMissionInfoProvider;
class IPlayerProvider;
class ISpawnPoint;
class ISpawnPointsProvider;
class IUnit;
class IWebHandlesProvider;
class PlayerEntryPoint;

// A mission has a place for the hero; otherwise he waits high up on a web and swings in. Who falls out of the world comes back
// there.
class PlayerRepositioningService final : public IPlayerRepositioningService, public ITick
{
public:
	PlayerRepositioningService(const IPlayerProvider& players, const IWebHandlesProvider& webs,
		const ISpawnPointsProvider& points, const ICurrentMissionInfoProvider& mission, const IArenaMissionInfoProvider& arena)
		: _players(players), _webs(webs), _points(points), _mission(mission), _arena(arena) {}

	bool IsFarFromSpawnPoint() const override;
	Flow<bool> TryToMoveToSpawnPoint() override;
	Flow<> MoveToClosestMissionPoint() override;
	void Tick() override;

private:
	Ref<PlayerEntryPoint> SpawnPoint() const; // null if the mission leaves him where he is
	void MoveToMission(IUnit& player) const;
	bool TryMoveToEntryPoint(IUnit& player) const;
	void MoveToWeb(IUnit& player) const;
	ISpawnPoint& MissionPoint() const;

	const IPlayerProvider& _players;
	const IWebHandlesProvider& _webs;
	const ISpawnPointsProvider& _points;
	const ICurrentMissionInfoProvider& _mission;
	const IArenaMissionInfoProvider& _arena;
};

} // namespace rooftop
