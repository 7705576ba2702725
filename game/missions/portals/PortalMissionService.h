/*
 * Lets callers open, fail and clear the portals of the current scene. TryActivateMission tries
 * once, while StartMissionActivationProcess leaves a loop behind that goes on trying. Opening does
 * nothing while a portal is open, and failing does nothing while none is, so signal handlers can
 * call them without asking first. Once open, a portal is followed by a flow of the service's own,
 * without further calls.
 */
#pragma once

#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"

namespace rooftop {

class ICampaignLevelProvider;
class IFreePlayStatusProvider;
class IPlayerProvider;
class IPortalMissionConfiguration;
class IPortalMissionDatabase;
class IPortalMissionProgressProvider;
class IPortalMissionProgressService;
class ISceneService;
class ISpawnPointsProvider;
class PlacedMissions;
class PortalMission;
class SignalBus;
enum class PortalMissionStatus;
struct PortalMissionDatabaseEntity;

// The numbers are indices into the table of end states in TryFailCurrentMission, so both must keep
// the same order.
enum class PortalMissionFailReason
{
	Distance = 0,
	PlayerDead = 1,
	MissionRestart = 2,
};

// The portals of a scene open one after another, at most one at a time.
class PortalMissionService final : public IPortalMissionInfoProvider, public IPortalMissionCheatService, public IMissionFamily
{
public:
	PortalMissionService(IPortalMissionProgressService& progressService, const IPortalMissionProgressProvider& progress,
		const IPlayerProvider& players, const IPortalMissionConfiguration& configuration, const IPortalMissionDatabase& database,
		PlacedMissions& missions, const ISpawnPointsProvider& points, const ISceneService& scenes,
		const IFreePlayStatusProvider& freePlay, const ICampaignLevelProvider& campaign, SignalBus& signals)
		: _progressService(progressService), _progress(progress), _players(players), _configuration(configuration),
		  _database(database), _missions(missions), _points(points), _scenes(scenes), _freePlay(freePlay), _campaign(campaign),
		  _signals(signals) {}

	// Null while no portal is open.
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;

	// The flag goes on to the progress service, which decides whether a new portal may open.
	void TryActivateMission(bool isActivationOnTimer);
	// A portal that is already won is completed with its reward instead.
	void TryFailCurrentMission(PortalMissionFailReason reason);
	void StartMissionActivationProcess(); // from now on, portals also open while the player roams

	void TryActivateMissionByCheats(int missionIndex) override;
	Flow<> TryCompleteCurrentMissionByCheats() override;

	// Also stops the timer's loop, so StartMissionActivationProcess has to be called again
	// afterwards.
	Flow<> ClearMissions() override; // one that is open opens again in the next scene with portals

private:
	using Portals = std::vector<const PortalMissionDatabaseEntity*>;

	Portals PortalsHere() const;
	// An index into the given list, or nothing if all its portals lie in closed districts.
	std::optional<int> FindNext(const Portals& portals, int last) const;
	void Place(const PortalMissionDatabaseEntity& portal);
	std::shared_ptr<PortalMission> TakeCurrent();

	Flow<> Watch(std::shared_ptr<PortalMission> mission);
	Flow<> OpenForWhoRoams();
	// Needs an open portal. The flag chooses which reward is asked for.
	Flow<> Complete(bool isWon);

	IPortalMissionProgressService& _progressService;
	const IPortalMissionProgressProvider& _progress;
	const IPlayerProvider& _players;
	const IPortalMissionConfiguration& _configuration;
	const IPortalMissionDatabase& _database;
	PlacedMissions& _missions;
	const ISpawnPointsProvider& _points;
	const ISceneService& _scenes;
	const IFreePlayStatusProvider& _freePlay;
	const ICampaignLevelProvider& _campaign;
	SignalBus& _signals;

	// Null if none is open. Watch and Complete hold pointers of their own, so emptying this
	// doesn't destroy the portal under them.
	std::shared_ptr<PortalMission> _current;
	// The timer's loop. While it is pending, no second one is started.
	Task<> _activation;
	// Runs the watching, the endings and the timer's loop. As the last member it is destroyed
	// first, before the state that these flows use.
	Flows _flows;
};

} // namespace rooftop
