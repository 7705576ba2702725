/*
 * Declares the service behind five interfaces for side missions. As one object implements them
 * all, starting, removing, cheating and asking refer to the same _mission and _entry.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"

#include <string>

namespace rooftop {

class IPlayerProvider;
class ISideMissionProgressProvider;
class ISideMissionProgressService;
class ISideMissionProvider;
class PlacedMission;
class PlacedMissions;
class SignalBus;
enum class MissionType;

// Plays the missions that the player chooses while the campaign rests, one at a time. Whoever hears of the campaign's missions
// hears of these, too.
class SideMissionService final : public ISideMissionService, public ISideMissionInfoProvider, public ISideMissionDataProvider,
	public ISideMissionLoopProvider, public ISideMissionCheatService
{
public:
	SideMissionService(SignalBus& signals, PlacedMissions& missions, ISideMissionProgressService& progress,
		const ISideMissionProgressProvider& completed, const ISideMissionDatabase& database,
		const ISideMissionProvider& available, const IPlayerProvider& players)
		: _signals(signals), _missions(missions), _progress(progress), _completed(completed), _database(database),
		  _available(available), _players(players) {}

	// Fails with InvalidOperationException if the chain has no next mission, or if an earlier
	// mission is past its preparation and not yet removed.
	Flow<> StartMission(MissionChainId chainId) override;
	Flow<> DestroyCurrentMission() override;

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	Ref<IMissionLoop> CurrentMissionLoop() const override;
	const SideMissionChainDatabaseEntry* CurrentChain() const override;
	const SideMissionDatabaseEntry* CurrentMission() const override { return _entry; }
	int CurrentMissionIndex() const override;

	void CompleteCurrentSideMissionByCheats() override;

private:
	std::shared_ptr<PlacedMission> Place(const SideMissionDatabaseEntry& mission) const;
	// Takes its share by value, since a coroutine must keep the mission alive while it waits.
	// False means that the start must not go on.
	Flow<bool> Prepare(std::shared_ptr<PlacedMission> mission);
	// Called back by the playing mission through a captured this, so the service must outlive the
	// play.
	void Complete();
	void EnablePlayer();

	SignalBus& _signals;
	PlacedMissions& _missions;
	ISideMissionProgressService& _progress;
	const ISideMissionProgressProvider& _completed;
	const ISideMissionDatabase& _database;
	const ISideMissionProvider& _available;
	const IPlayerProvider& _players;

	std::shared_ptr<PlacedMission> _mission;
	// Not owned. It is set right after _mission and cleared just before it, so outside those steps
	// both are set or both are null.
	const SideMissionDatabaseEntry* _entry = nullptr; // of this mission
	// As the last member it is destroyed first, while _mission still exists.
	Flows _flows;
};

} // namespace rooftop
