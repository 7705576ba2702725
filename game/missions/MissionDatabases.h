#pragma once

#include "base/records/List.h"

namespace rooftop {

enum class IndicatorType;
struct ArenaId;
struct ArenaMissionDatabaseEntity;
struct DazuCampMissionDatabaseEntity;
struct EncounterMissionDatabaseEntity;
struct EventMissionChainDatabaseEntity;
struct EventMissionId;
struct SceneId;

// What is authored for each family of missions. The campaign, side missions and portals have headers of their own.

class IEncounterMissionDatabase
{
public:
	virtual ~IEncounterMissionDatabase() = default;

	virtual std::vector<const EncounterMissionDatabaseEntity*> Get(const SceneId& sceneId) const = 0;
};

class IDazuCampMissionDatabase
{
public:
	virtual ~IDazuCampMissionDatabase() = default;

	virtual std::vector<const DazuCampMissionDatabaseEntity*> Get(const SceneId& sceneId) const = 0;
};

class IEventMissionDatabase
{
public:
	virtual ~IEventMissionDatabase() = default;

	// Null if the event has no missions in this scene.
	virtual const EventMissionChainDatabaseEntity* Find(const SceneId& sceneId, const EventMissionId& event) const = 0;
};

class IArenaMissionDatabase
{
public:
	virtual ~IArenaMissionDatabase() = default;

	// An arena without missions is an InvalidOperationException.
	virtual const List<ArenaMissionDatabaseEntity>& Get(const ArenaId& arena) const = 0;
	virtual IndicatorType GetIndicatorType(const ArenaId& arena) const = 0;
};

} // namespace rooftop
