/*
 * Declares the search for the closest mission over the providers of all families, of which it
 * keeps only references and pointers. Nothing is cached, so each search asks the providers anew.
 */
#pragma once

#include "game/missions/MissionProviders.h"

namespace rooftop {

class IPlayerProvider;
class ISpawnPointsProvider;
struct Vector3;

// Asks all families. An arena counts before everything else, otherwise the nearest mission.
class ClosestMission final : public IClosestMissionInfoProvider
{
public:
	ClosestMission(const ICurrentMissionInfoProvider& current, const IArenaMissionInfoProvider& arena,
		const IEventMissionInfoProvider& events, const IEncounterMissionInfoProvider& encounter,
		const IDazuCampMissionInfoProvider& camp, const IPortalMissionInfoProvider& portal,
		const IDebugMissionInfoProvider& debug, const IPlayerProvider& players, const ISpawnPointsProvider& points)
		: _current(current), _arena(arena), _events(events), _others{&encounter, &camp, &portal, &debug},
		  _players(players), _points(points) {}

	// Measures from the player and gives null while there is no player, even if an arena is on.
	std::shared_ptr<const IMissionInfo> Get() const override;
	std::shared_ptr<const IMissionInfo> Get(const SpawnPointId& point) const override;

private:
	std::shared_ptr<const IMissionInfo> Find(const Vector3& place, bool isFightWanted) const;

	const ICurrentMissionInfoProvider& _current;
	const IArenaMissionInfoProvider& _arena;
	const IEventMissionInfoProvider& _events;
	// Asked after the current mission and the events, in the order in which the constructor lists
	// them. The size must match that list.
	const IMissionInfoProvider* _others[4];
	const IPlayerProvider& _players;
	const ISpawnPointsProvider& _points;
};

} // namespace rooftop
