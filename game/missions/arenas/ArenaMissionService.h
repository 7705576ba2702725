/*
 * Declares the service behind several interfaces: one to start, fail and remove arena missions,
 * others to ask about the current one, to cheat, and to clear it as a mission family. They share
 * the single _mission, so a call through one of them changes what the others answer.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"

namespace rooftop {

class IArenaMissionDatabase;
class IArenaProgressService;
class IArenaSetProvider;
class ICharacterProvider;
class IGameMetricWriter;
class IGameStateStorage;
class IPlayerProvider;
class PlacedMission;
class PlacedMissions;
class SignalBus;
struct ArenaState;

// Plays the missions of the arena in which the player is, one at a time. Which one comes next follows from
// how many are over there, won or not.
class ArenaMissionService final : public IArenaMissionService, public IArenaMissionInfoProvider, public IArenaMissionLoopProvider,
	public IArenaMissionCheatService, public IMissionFamily
{
public:
	// Only references are kept, so the services passed here must outlive this object.
	ArenaMissionService(IGameStateStorage& storage, IArenaProgressService& progress, const IArenaSetProvider& arenas,
		const IArenaMissionDatabase& database, const IPlayerProvider& players, PlacedMissions& missions, SignalBus& signals,
		IGameMetricWriter& metrics, const ICharacterProvider& heroes)
		: _storage(storage), _progress(progress), _arenas(arenas), _database(database), _players(players), _missions(missions),
		  _signals(signals), _metrics(metrics), _heroes(heroes) {}

	Flow<> StartMission() override;
	void TryFailCurrentMission(ArenaMissionFailReason reason) override;
	Flow<> DestroyCurrentMission() override;
	Flow<> ClearMissions() override { return DestroyCurrentMission(); }

	// Null while no mission is placed. A mission that was won or failed is still returned until it
	// is destroyed.
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	float CurrentMissionStartTime() const override;
	Ref<IMissionLoop> CurrentMissionLoop() const override;

	void SetLevelByCheat(const ArenaId& arenaId, int level) override;
	void TryCompleteCurrentMissionByCheats() override;
	// Level 1 stores 0 completed missions, so the arena begins anew.
	void ResetProgress(const ArenaId& arenaId) override { SetLevelByCheat(arenaId, 1); }

private:
	std::shared_ptr<PlacedMission> PlaceNext();
	void Complete();
	void EnablePlayer();

	IGameStateStorage& _storage;
	IArenaProgressService& _progress;
	const IArenaSetProvider& _arenas;
	const IArenaMissionDatabase& _database;
	const IPlayerProvider& _players;
	PlacedMissions& _missions;
	SignalBus& _signals;
	IGameMetricWriter& _metrics;
	const ICharacterProvider& _heroes;

	// Set by StartMission before the preparation and emptied by DestroyCurrentMission. It being
	// set therefore doesn't mean that the mission is playing; ask IsPlaying for that.
	std::shared_ptr<PlacedMission> _mission;
	// Holds the flow that brings the player to rest after a mission.
	Flows _flows;
};

} // namespace rooftop
