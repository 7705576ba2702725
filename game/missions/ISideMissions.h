#pragma once

#include "base/ids/MissionChainId.h"
#include "base/ids/SceneId.h"
#include "base/records/List.h"
#include "engine/flow/Flow.h"

#include <vector>

namespace rooftop {

enum class ChainType;
struct SideMissionChainDatabaseEntry;
struct SideMissionDatabaseEntry;

// The chains of missions that the player chooses from while the campaign rests.
class ISideMissionDatabase
{
public:
	virtual ~ISideMissionDatabase() = default;

	virtual const SceneId& DefaultScene() const = 0; // where they are played

	virtual const List<SideMissionChainDatabaseEntry>& GetAllChains() const = 0;
	virtual std::vector<const SideMissionChainDatabaseEntry*> GetAllChainsByType(ChainType chainType) const = 0;
	virtual ChainType GetChainType(const SideMissionChainDatabaseEntry& chain) const = 0;

	// Null if there is none.
	virtual const SideMissionChainDatabaseEntry* FindChain(const MissionChainId& chainId) const = 0;

	// These need the very object that stands in the database, and return null and 0 for any other mission.
	virtual const SideMissionChainDatabaseEntry* FindChain(const SideMissionDatabaseEntry& mission) const = 0;
	virtual int GetMissionIndex(const SideMissionDatabaseEntry& mission) const = 0; // in its chain, from 0
};

class ISideMissionService
{
public:
	virtual ~ISideMissionService() = default;

	virtual Flow<> StartMission(MissionChainId chainId) = 0; // the next one of this chain
	virtual Flow<> DestroyCurrentMission() = 0;
};

class ISideMissionDataProvider
{
public:
	virtual ~ISideMissionDataProvider() = default;

	virtual const SideMissionChainDatabaseEntry* CurrentChain() const = 0; // null without a mission, as is `CurrentMission`
	virtual const SideMissionDatabaseEntry* CurrentMission() const = 0;
	virtual int CurrentMissionIndex() const = 0; // how many of the chain were won before, however often it began anew
};

} // namespace rooftop
