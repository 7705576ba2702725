#pragma once

#include "engine/flow/Flow.h"

#include <memory>

namespace rooftop {

struct ArenaId;
struct EncounterMissionDatabaseEntity;
struct EncounterPoint;
struct EventMissionId;

// What testers do with the missions of each family. That of the campaign stands beside its service.

class ISideMissionCheatService
{
public:
	virtual ~ISideMissionCheatService() = default;

	virtual void CompleteCurrentSideMissionByCheats() = 0;
};

class IEncounterMissionCheatService
{
public:
	virtual ~IEncounterMissionCheatService() = default;

	// The new encounter replaces the current one.
	virtual void SpawnByCheats(const EncounterMissionDatabaseEntity& encounter, const EncounterPoint& point) = 0;
	virtual void TryCompleteCurrentEncounterByCheats() = 0;
};

class IDazuCampMissionCheatService
{
public:
	virtual ~IDazuCampMissionCheatService() = default;

	virtual void CompleteCurrentCampByCheats() = 0;
	virtual void RestoreAllCampsByCheats() = 0;
};

class IPortalMissionCheatService
{
public:
	virtual ~IPortalMissionCheatService() = default;

	virtual void TryActivateMissionByCheats(int missionIndex) = 0; // from 0, among those of the scene
	virtual Flow<> TryCompleteCurrentMissionByCheats() = 0;
};

class IEventMissionCheatService
{
public:
	virtual ~IEventMissionCheatService() = default;

	virtual Flow<> TryActivateMissionByCheats(EventMissionId eventMissionId, int eventMissionLevel) = 0; // from 0
	virtual Flow<> TryCompleteMissionByCheats(EventMissionId eventMissionId) = 0;
};

class IArenaMissionCheatService
{
public:
	virtual ~IArenaMissionCheatService() = default;

	virtual void SetLevelByCheat(const ArenaId& arenaId, int level) = 0; // from 1
	virtual void TryCompleteCurrentMissionByCheats() = 0;
	virtual void ResetProgress(const ArenaId& arenaId) = 0;
};

} // namespace rooftop
