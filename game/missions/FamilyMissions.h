#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/DistrictId.h"
#include "base/ids/EventMissionId.h"
#include "base/ids/GameObjectAssetId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SceneId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"
#include "base/sequences/LoopType.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionDatabases.h"
#include "game/missions/SideMissionDatabaseEntry.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/info/IMissionChainDatabaseEntry.h"

namespace rooftop {

struct IContent;

// The authored missions of all families beside the campaign, as `Levels.json` names them.

struct EncounterPoint
{
	float PrefabRotation = 0; // degrees
	SpawnPointId PointId;

	DESCRIBED(EncounterPoint)
};

// A fight that may turn up wherever the player roams.
struct EncounterMissionDatabaseEntity
{
	std::string Name;
	List<Owned<IContent>> Reward = Empty;
	GameObjectAssetId MissionPrefab;
	List<EncounterPoint> MissionPointSet = Empty; // it stands at one of these

	DESCRIBED(EncounterMissionDatabaseEntity)
};

struct EncounterMissionSceneSet
{
	SceneId Scene;
	List<EncounterMissionDatabaseEntity> DatabaseEntities = Empty;

	DESCRIBED(EncounterMissionSceneSet)
};

struct EncounterMissionDatabase : IEncounterMissionDatabase
{
	List<EncounterMissionSceneSet> Encounters = Empty;

	std::vector<const EncounterMissionDatabaseEntity*> Get(const SceneId& sceneId) const override;

	DESCRIBED(EncounterMissionDatabase)
};

// Enemies who have settled down somewhere.
struct DazuCampMissionDatabaseEntity
{
	std::string Name;
	int Index = 0; // the number by which the game remembers that the camp is done
	List<Owned<IContent>> Reward = Empty;
	GameObjectAssetId MissionPrefab;
	SpawnPointId MissionPoint;

	DESCRIBED(DazuCampMissionDatabaseEntity)
};

struct DazuCampMissionSceneSet
{
	SceneId Scene;
	List<DazuCampMissionDatabaseEntity> DatabaseEntities = Empty;

	DESCRIBED(DazuCampMissionSceneSet)
};

struct DazuCampMissionDatabase : IDazuCampMissionDatabase
{
	List<DazuCampMissionSceneSet> DazuCamps = Empty;

	std::vector<const DazuCampMissionDatabaseEntity*> Get(const SceneId& sceneId) const override;

	DESCRIBED(DazuCampMissionDatabase)
};

// The portals of a scene open one after another.
struct PortalMissionDatabaseEntity
{
	std::string Name;
	List<Owned<IContent>> Reward = Empty;
	GameObjectAssetId MissionPrefab;
	SpawnPointId MissionPoint;

	DESCRIBED(PortalMissionDatabaseEntity)
};

struct PortalMissionSceneSet
{
	SceneId Scene;
	List<PortalMissionDatabaseEntity> DatabaseEntities = Empty;

	DESCRIBED(PortalMissionSceneSet)
};

struct PortalMissionDatabase : IPortalMissionDatabase
{
	List<PortalMissionSceneSet> Portals = Empty;

	std::vector<const PortalMissionDatabaseEntity*> Get(const SceneId& sceneId) const override;

	DESCRIBED(PortalMissionDatabase)
};

struct EventMissionDatabaseEntity
{
	GameObjectAssetId MissionPrefab;
	SpawnPointId PointId;
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;

	DESCRIBED(EventMissionDatabaseEntity)
};

// The missions of one event, in the order in which they are played.
struct EventMissionChainDatabaseEntity
{
	rooftop::EventMissionId EventMissionId;
	List<EventMissionDatabaseEntity> EventMissions = Empty;

	DESCRIBED(EventMissionChainDatabaseEntity)
};

struct EventMissionSceneSet
{
	SceneId Scene;
	List<EventMissionChainDatabaseEntity> DatabaseEntities = Empty;

	DESCRIBED(EventMissionSceneSet)
};

struct EventMissionDatabase : IEventMissionDatabase
{
	List<EventMissionSceneSet> Events = Empty;

	const EventMissionChainDatabaseEntity* Find(const SceneId& sceneId, const EventMissionId& event) const override;

	DESCRIBED(EventMissionDatabase)
};

struct ArenaMissionDatabaseEntity
{
	std::string Name;
	GameObjectAssetId MissionPrefab;
	SpawnPointId MissionPoint;
	rooftop::LoopType LoopType = rooftop::LoopType::Any; // in which passes through the arena's missions it is played
	rooftop::CompleteScreenType CompleteScreenType = rooftop::CompleteScreenType::None;

	DESCRIBED(ArenaMissionDatabaseEntity)
};

// The missions of one arena, in the order in which they are played.
struct ArenaMissionSet
{
	ArenaId Arena;
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;
	List<ArenaMissionDatabaseEntity> DatabaseEntities = Empty;

	DESCRIBED(ArenaMissionSet)
};

struct ArenaMissionDatabase : IArenaMissionDatabase
{
	List<ArenaMissionSet> ArenaMissionSets = Empty;

	const List<ArenaMissionDatabaseEntity>& Get(const ArenaId& arena) const override;
	rooftop::IndicatorType GetIndicatorType(const ArenaId& arena) const override;

	DESCRIBED(ArenaMissionDatabase)
};

// Whether a chain begins anew after its last mission.
enum class ChainType
{
	Infinite = 0,
	Finite = 1,
	InfiniteConditional = 2, // begins anew, and is offered only if no finite chain is
};
ENUM(ChainType, Infinite, Finite, InfiniteConditional)

struct SideMissionChainDatabaseEntry : IMissionChainDatabaseEntry
{
	std::string Name;
	LocalizationId LocalizedNameString;
	LocalizationId LocalizedDescriptionString;
	List<SideMissionDatabaseEntry> SideMissions = Empty;
	SpriteAssetId SideMissionSpriteId; // its picture on the card
	SpriteAssetId SideMissionTypeSpriteId;
	SpriteAssetId SideMissionBorderSpriteId;
	rooftop::DistrictId DistrictId; // the district that must be open

	MissionChainId ChainId() const override { return MissionChainId(Name); }
	int MissionCount() const override { return SideMissions.Count(); }

	DESCRIBED(SideMissionChainDatabaseEntry)
};

struct SideMissionChainType
{
	ChainType Type = ChainType::Infinite;
	List<MissionChainId> MissionChains = Empty;

	DESCRIBED(SideMissionChainType)
};

struct SideMissionDatabase : ISideMissionDatabase
{
	SceneId SideMissionsScene;
	List<SideMissionChainDatabaseEntry> SideMissionChains = Empty;
	List<SideMissionChainType> SideMissionChainTypes = Empty;

	const SceneId& DefaultScene() const override { return SideMissionsScene; }
	const List<SideMissionChainDatabaseEntry>& GetAllChains() const override { return SideMissionChains; }
	std::vector<const SideMissionChainDatabaseEntry*> GetAllChainsByType(ChainType chainType) const override;
	ChainType GetChainType(const SideMissionChainDatabaseEntry& chain) const override;
	const SideMissionChainDatabaseEntry* FindChain(const MissionChainId& chainId) const override;
	const SideMissionChainDatabaseEntry* FindChain(const SideMissionDatabaseEntry& mission) const override;
	int GetMissionIndex(const SideMissionDatabaseEntry& mission) const override;

	DESCRIBED(SideMissionDatabase)
};

} // namespace rooftop
