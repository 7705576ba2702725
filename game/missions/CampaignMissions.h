#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/ids/SceneId.h"
#include "base/records/Describe.h"
#include "base/sequences/LoopType.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/info/IMissionChainDatabaseEntry.h"

namespace rooftop {

struct ArenaMissionDatabase;
struct DazuCampMissionDatabase;
struct EncounterMissionDatabase;
struct EventMissionDatabase;
struct IContent;
struct PortalMissionDatabase;
struct SideMissionDatabase;
struct UnitPreset;

// A mission of the campaign. Each time it stands somewhere else, and may look different.
struct MissionDatabaseEntry
{
	std::string Name;
	rooftop::LoopType LoopType = rooftop::LoopType::FirstPassOnly; // in which passes through the campaign it is played
	List<Owned<IContent>> RegularReward = Empty;
	CompleteScreenType MetaGameType = CompleteScreenType::None;
	List<GameObjectAssetId> MissionPrefabs = Empty;
	List<SpawnPointId> MissionPoints = Empty;
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;
	rooftop::IndicatorType AlternativeIndicatorType = rooftop::IndicatorType::None; // if the game's features say so

	DESCRIBED(MissionDatabaseEntry)
};

// Missions that are played in one scene.
struct SceneMissionSet
{
	SceneId Scene;
	List<Owned<MissionDatabaseEntry>> MissionDatabaseEntries = Empty;

	DESCRIBED(SceneMissionSet)
};

// A chapter of the campaign.
struct CampaignMissionChain : IMissionChainDatabaseEntry
{
	std::string Name;
	rooftop::LoopType LoopType = rooftop::LoopType::FirstPassOnly;
	List<SceneMissionSet> Levels = Empty;

	MissionChainId ChainId() const override { return MissionChainId(Name); }
	int MissionCount() const override;

	DESCRIBED(CampaignMissionChain)
};

// All missions of the campaign. In which order the chains are played is told by the game's configuration.
struct CampaignMissionDatabase
{
	List<Owned<CampaignMissionChain>> Chains = Empty;
	bool EnableDebug = false; // if true, the `DebugChains` are played instead
	List<Owned<CampaignMissionChain>> DebugChains = Empty;

	void Check() const;

	DESCRIBED(CampaignMissionDatabase)
};

// The missions of all families. A family without a database has no missions.
struct LevelsGeneratorConfig
{
	LevelsGeneratorConfig();

	List<std::shared_ptr<const UnitPreset>> BaseAvailableUnits = Empty; // nothing reads them
	std::shared_ptr<const CampaignMissionDatabase> CampaingMissions;
	std::shared_ptr<const EncounterMissionDatabase> Encounters;
	std::shared_ptr<const DazuCampMissionDatabase> DazuCamps;
	std::shared_ptr<const PortalMissionDatabase> Portals;
	std::shared_ptr<const SideMissionDatabase> SideMissions;
	std::shared_ptr<const ArenaMissionDatabase> Arenas;
	std::shared_ptr<const EventMissionDatabase> EventMissions;

	DESCRIBED(LevelsGeneratorConfig)
};

} // namespace rooftop
