#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

enum class ArenaMissionFailReason;
enum class EventMissionFailReason;

// Those who play the missions of each family. The campaign and side missions have headers of their own.

enum class EncounterSkipReason
{
	MissionConflict = 0,
};

enum class EncounterFailReason
{
	MissionConflict = 0,
	PlayerDead = 1,
};

// Lets fights turn up near a player who roams, one at a time.
class IEncounterMissionService
{
public:
	virtual ~IEncounterMissionService() = default;

	virtual void StartSpawnProcess() = 0;
	virtual void StopSpawnProcess() = 0;
	virtual void SkipCurrentMission(EncounterSkipReason skipReason) = 0;
	virtual void FailCurrentMission(EncounterFailReason failReason) = 0;
	virtual Flow<> DestroyCurrentMission() = 0;
	virtual Flow<> ForceDestroyMissions() = 0; // removes at once what still stands of earlier ones
	virtual void GiveWayToCampaign() = 0;      // removes at once what stands where the campaign's mission needs the streets
	virtual Flow<bool> TrySpawn() = 0;

	// Seconds until one comes, and until the current one is skipped; 0 where that isn't awaited.
	virtual float GetNewEncounterTimer() const = 0;
	virtual float GetSkipEncounterTimer() const = 0;
};

// Several events may have a mission in the city at the same time.
class IEventMissionService
{
public:
	virtual ~IEventMissionService() = default;

	virtual void Enable() = 0; // called when a scene has loaded
	virtual void TryActivateMission() = 0;
	virtual Flow<> Clear(EventMissionFailReason failReason) = 0;
};

// Plays the next mission of the arena that the player has entered.
class IArenaMissionService
{
public:
	virtual ~IArenaMissionService() = default;

	virtual Flow<> StartMission() = 0;
	virtual void TryFailCurrentMission(ArenaMissionFailReason reason) = 0; // reports the failure if a mission is played
	virtual Flow<> DestroyCurrentMission() = 0;
};

} // namespace rooftop
