/*
 * Declares the service that carries an event's mission from Place through Play to Complete, or
 * takes it away early with Destroy. Other code sees it through separate interfaces for playing,
 * information, cheats and clearing, all of which work on the same map of placed missions.
 */
#pragma once

#include "base/ids/EventMissionId.h"
#include "base/records/Map.h"
#include "engine/flow/Flows.h"
#include "game/missions/IEventMissionProvider.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"

namespace rooftop {

class IEventMissionDatabase;
class IEventMissionProgressService;
class IEventMissionSetProvider;
class ISceneService;
class PlacedMission;
class PlacedMissions;
class SignalBus;
struct EventMissionDatabaseEntity;

// Each event that is on has one mission in the city, and then the next one.
class EventMissionService final : public IEventMissionService, public IEventMissionInfoProvider, public IEventMissionProvider,
	public IEventMissionCheatService, public IMissionFamily
{
public:
	EventMissionService(IEventMissionProgressService& progressService, const IEventMissionSetProvider& progress,
		const IEventMissionDatabase& database, const ISceneService& scenes, PlacedMissions& missions, SignalBus& signals)
		: _progressService(progressService), _progress(progress), _database(database), _scenes(scenes), _missions(missions),
		  _signals(signals) {}

	// Places nothing by itself; missions come with the next TryActivateMission.
	void Enable() override { _isEnabled = true; }
	void TryActivateMission() override;
	Flow<> Clear(EventMissionFailReason failReason) override;
	Flow<> ClearMissions() override;

	// A null pointer becomes false. A mission in play still counts, since it isn't completed yet,
	// and whether the event is on isn't asked here.
	bool HasAvailableMissions(const EventMissionId& eventMissionId) const override { return FindNext(eventMissionId); }

	std::vector<std::shared_ptr<const IMissionInfo>> MissionInfos() const override;
	EventMissionId GetEventMissionIdByMissionInfo(const IMissionInfo& missionInfo) const override;

	Flow<> TryActivateMissionByCheats(EventMissionId eventMissionId, int eventMissionLevel) override;
	Flow<> TryCompleteMissionByCheats(EventMissionId eventMissionId) override;

private:
	// The result points into the database and isn't owned by the caller.
	const EventMissionDatabaseEntity* FindNext(const EventMissionId& event) const; // null if there is none here
	std::shared_ptr<PlacedMission> Place(const EventMissionId& event, const EventMissionDatabaseEntity& entry);
	// The flows take their ids by value, as they may outlast the caller's variables.
	Flow<> Play(EventMissionId event, std::shared_ptr<PlacedMission> mission);
	Flow<> Complete(EventMissionId event, bool isWon);
	Flow<> Destroy(EventMissionId event);

	IEventMissionProgressService& _progressService;
	const IEventMissionSetProvider& _progress;
	const IEventMissionDatabase& _database;
	const ISceneService& _scenes;
	PlacedMissions& _missions;
	SignalBus& _signals;

	bool _isEnabled = false; // true once a scene has loaded
	// Holds at most one mission per event, from before its preparation until just before its
	// removal.
	Map<EventMissionId, std::shared_ptr<PlacedMission>> _placed;
	// Last, so that it is destroyed before the map and the other members that its flows use.
	Flows _flows;
};

} // namespace rooftop
