#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMission.h"

#include <span>

namespace rooftop {

class IBeaconService;
class ISpawnPointsProvider;
class MissionLoopFactory;
class MissionsStructureConstructor;
class SignalBus;

// Places the missions of all families, and has what they need as long as they stand.
class PlacedMissions final : public IDisposable
{
public:
	PlacedMissions(MissionsStructureConstructor& constructor, const MissionLoopFactory& loops,
		const ISpawnPointsProvider& points, IBeaconService& beacons, SignalBus& signals)
		: Constructor(constructor), Loops(loops), Points(points), Beacons(beacons), Signals(signals) {}

	// Places a mission that is made from one of the templates.
	std::shared_ptr<PlacedMission> Place(MissionPlan plan, std::span<const GameObjectAssetId> templates);

	// For a mission that somebody else has placed.
	std::shared_ptr<PlacedMission> Of(std::shared_ptr<const IMissionInfo> mission);

	// The game ends during missions: they take back what they changed while there is still somebody to tell.
	void Dispose() override;

private:
	friend class PlacedMission;

	MissionsStructureConstructor& Constructor;
	const MissionLoopFactory& Loops;
	const ISpawnPointsProvider& Points;
	IBeaconService& Beacons;
	SignalBus& Signals;
	std::vector<std::weak_ptr<PlacedMission>> _placed;
	Flows _flows;
};

} // namespace rooftop
