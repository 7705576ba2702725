/*
 * Declares the service that keeps the camps and the progress of the fight. Callers see only the
 * camp being fought, through its info and status. They ask for spawning, failing and clearing,
 * while activation and acceptance come from Watch, which follows the player's position.
 */
#pragma once

#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"

namespace rooftop {

class DazuCamp;
class IBeaconService;
class ICampaignLevelProvider;
class IDazuCampMissionConfiguration;
class IDazuCampMissionDatabase;
class IDazuCampMissionProgressService;
class IGameFeaturesConfiguration;
class IPlayerProvider;
class ISceneService;
class PlacedMissions;
class SignalBus;
enum class DazuCampFailReason;
struct DazuCampMissionDatabaseEntity;

// All camps of a scene stand at once. The player fights in one of them at a time, by coming near it.
class DazuCampMissionService final : public IDazuCampMissionInfoProvider, public IDazuCampMissionCheatService, public IMissionFamily
{
public:
	DazuCampMissionService(const IDazuCampMissionConfiguration& configuration, const IDazuCampMissionDatabase& database,
		IDazuCampMissionProgressService& progress, const ICampaignLevelProvider& campaign, const ISceneService& scenes,
		PlacedMissions& missions, const IPlayerProvider& players, const IGameFeaturesConfiguration& features,
		IBeaconService& beacons, SignalBus& signals)
		: _configuration(configuration), _database(database), _progress(progress), _campaign(campaign), _scenes(scenes),
		  _missions(missions), _players(players), _features(features), _beacons(beacons), _signals(signals) {}

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	// No value while no camp is being fought.
	std::optional<DazuCampStatus> CurrentCampStatus() const override;

	void TrySpawn(); // does nothing if they stand already
	// Without a current camp it does nothing, and a camp that is already won is completed instead.
	void FailCurrentCamp(DazuCampFailReason reason);
	// Stops the watch, forgets the current camp without reporting a status and removes the camps
	// one after another.
	Flow<> ClearMissions() override;

	void CompleteCurrentCampByCheats() override;
	void RestoreAllCampsByCheats() override;

private:
	void Spawn(const DazuCampMissionDatabaseEntity& entry);
	Flow<> Watch();
	// Both arguments are copies, since they must last through the waits inside.
	Flow<> LookAt(std::shared_ptr<DazuCamp> camp, Vector3 player);
	void LookAtCurrent(const Vector3& player);
	void CompleteCurrentCamp(bool isWon);
	Flow<> Remove(std::shared_ptr<DazuCamp> camp);
	Flow<> Restore();

	const IDazuCampMissionConfiguration& _configuration;
	const IDazuCampMissionDatabase& _database;
	IDazuCampMissionProgressService& _progress;
	const ICampaignLevelProvider& _campaign;
	const ISceneService& _scenes;
	PlacedMissions& _missions;
	const IPlayerProvider& _players;
	const IGameFeaturesConfiguration& _features;
	IBeaconService& _beacons;
	SignalBus& _signals;

	// Holds completed camps too until they are removed, and TrySpawn adds nothing while it is not
	// empty.
	std::vector<std::shared_ptr<DazuCamp>> _camps;
	std::shared_ptr<DazuCamp> _current; // the camp in which the player fights
	// Kept apart from the other flows so that ClearMissions can stop it.
	Task<> _watch;
	Flows _flows;
};

} // namespace rooftop
