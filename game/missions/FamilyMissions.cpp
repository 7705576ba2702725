/*
 * Lists the fields of the mission families beside the campaign and answers lookups in them.
 * Encounters, camps, portals and events are searched by scene through `EntriesOf`, arenas by id
 * through `MissionsOf`, and side mission chains by id, type or mission. Arena missions and side
 * mission chains are handed out as references or pointers into the lists, so these must not change
 * while a result is in use. `Find` and `FindChain` answer null for what they don't find, whereas
 * the lookups by arena and by chain type throw.
 */
#include "game/missions/FamilyMissions.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "game/missions/SceneEntries.h"
#include "metagame/contents/IContent.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(EncounterPoint, PrefabRotation, PointId)
DESCRIBE(EncounterMissionDatabaseEntity, Name, Reward, MissionPrefab, MissionPointSet)
DESCRIBE(EncounterMissionSceneSet, Scene, DatabaseEntities)
DESCRIBE(EncounterMissionDatabase, Encounters)
DESCRIBE(DazuCampMissionDatabaseEntity, Name, Index, Reward, MissionPrefab, MissionPoint)
DESCRIBE(DazuCampMissionSceneSet, Scene, DatabaseEntities)
DESCRIBE(DazuCampMissionDatabase, DazuCamps)
DESCRIBE(PortalMissionDatabaseEntity, Name, Reward, MissionPrefab, MissionPoint)
DESCRIBE(PortalMissionSceneSet, Scene, DatabaseEntities)
DESCRIBE(PortalMissionDatabase, Portals)
DESCRIBE(EventMissionDatabaseEntity, MissionPrefab, PointId, IndicatorType)
DESCRIBE(EventMissionChainDatabaseEntity, EventMissionId, EventMissions)
DESCRIBE(EventMissionSceneSet, Scene, DatabaseEntities)
DESCRIBE(EventMissionDatabase, Events)
DESCRIBE(ArenaMissionDatabaseEntity, Name, MissionPrefab, MissionPoint, LoopType, CompleteScreenType)
DESCRIBE(ArenaMissionSet, Arena, IndicatorType, DatabaseEntities)
DESCRIBE(ArenaMissionDatabase, ArenaMissionSets)
DESCRIBE(SideMissionChainDatabaseEntry, Name, LocalizedNameString, LocalizedDescriptionString, SideMissions,
	SideMissionSpriteId, SideMissionTypeSpriteId, SideMissionBorderSpriteId, DistrictId)
DESCRIBE(SideMissionChainType, Type, MissionChains)
DESCRIBE(SideMissionDatabase, SideMissionsScene, SideMissionChains, SideMissionChainTypes)
RULE(SideMissionDatabase, SideMissionsScene, Needed())

namespace {

// Serves both arena lookups, so an unknown arena throws in either instead of passing for one
// without missions. If an arena is listed twice, the first set wins. The result lies inside
// `sets`, which must outlive it.
const ArenaMissionSet& MissionsOf(const List<ArenaMissionSet>& sets, const ArenaId& arena)
{
	const auto set = std::ranges::find(sets, arena, &ArenaMissionSet::Arena);
	if (set == sets.end())
		throw InvalidOperationException(Format("The arena {0} has no missions.", arena));
	return *set;
}

} // namespace

std::vector<const EncounterMissionDatabaseEntity*> EncounterMissionDatabase::Get(const SceneId& sceneId) const
{
	return EntriesOf(Encounters, sceneId);
}

std::vector<const DazuCampMissionDatabaseEntity*> DazuCampMissionDatabase::Get(const SceneId& sceneId) const
{
	return EntriesOf(DazuCamps, sceneId);
}

std::vector<const PortalMissionDatabaseEntity*> PortalMissionDatabase::Get(const SceneId& sceneId) const
{
	return EntriesOf(Portals, sceneId);
}

const EventMissionChainDatabaseEntity* EventMissionDatabase::Find(const SceneId& sceneId, const EventMissionId& event) const
{
	// The vector is a temporary that lives as long as the loop. What is returned is a pointer
	// copied out of it, not an address within it, so it stays usable afterwards.
	for (const EventMissionChainDatabaseEntity* chain : EntriesOf(Events, sceneId))
		if (chain->EventMissionId == event)
			return chain;
	return nullptr;
}

const List<ArenaMissionDatabaseEntity>& ArenaMissionDatabase::Get(const ArenaId& arena) const
{
	return MissionsOf(ArenaMissionSets, arena).DatabaseEntities;
}

IndicatorType ArenaMissionDatabase::GetIndicatorType(const ArenaId& arena) const
{
	return MissionsOf(ArenaMissionSets, arena).IndicatorType;
}

// The result follows the order of `SideMissionChains`, not that of the ids in the type. If the
// database holds A, B and C and the type lists C and A, the result is A, C. An id that matches no
// chain is passed over in silence.
std::vector<const SideMissionChainDatabaseEntry*> SideMissionDatabase::GetAllChainsByType(ChainType chainType) const
{
	// Rejects a type that is missing as well as one that is listed twice. This is also why the
	// `find` below can be dereferenced without a check.
	if (std::ranges::count(SideMissionChainTypes, chainType, &SideMissionChainType::Type) != 1)
		throw InvalidOperationException(Format("The chain type {0} must stand exactly once in the database.", chainType));
	const SideMissionChainType& type = *std::ranges::find(SideMissionChainTypes, chainType, &SideMissionChainType::Type);
	std::vector<const SideMissionChainDatabaseEntry*> chains;
	for (const SideMissionChainDatabaseEntry& chain : SideMissionChains)
		if (std::ranges::find(type.MissionChains, chain.ChainId()) != type.MissionChains.end())
			chains.push_back(&chain);
	return chains;
}

// The reverse of `GetAllChainsByType`. A chain that is listed under two types appears in both
// lists there, but here the first type wins. A chain without a type throws, so callers need not
// handle an unknown one.
ChainType SideMissionDatabase::GetChainType(const SideMissionChainDatabaseEntry& chain) const
{
	for (const SideMissionChainType& type : SideMissionChainTypes)
		if (std::ranges::find(type.MissionChains, chain.ChainId()) != type.MissionChains.end())
			return type.Type;
	throw NotImplementedException(
		Format("The sideMissionChainDatabaseEntry {0} is not found in chain types", chain.ChainId()));
}

// Null if no chain has this id; among chains with the same id the first is found.
const SideMissionChainDatabaseEntry* SideMissionDatabase::FindChain(const MissionChainId& chainId) const
{
	for (const SideMissionChainDatabaseEntry& chain : SideMissionChains)
		if (chain.ChainId() == chainId)
			return &chain;
	return nullptr;
}

const SideMissionChainDatabaseEntry* SideMissionDatabase::FindChain(const SideMissionDatabaseEntry& mission) const
{
	// The projection turns each entry into its address, so missions are compared by identity and
	// not by content. The caller must pass the very entry that lies in this database: a copy is
	// found in no chain, while two entries with equal fields are still told apart.
	for (const SideMissionChainDatabaseEntry& chain : SideMissionChains)
		if (std::ranges::find(chain.SideMissions, &mission, [](const auto& each) { return &each; }) != chain.SideMissions.end())
			return &chain;
	return nullptr;
}

int SideMissionDatabase::GetMissionIndex(const SideMissionDatabaseEntry& mission) const
{
	const SideMissionChainDatabaseEntry* chain = FindChain(mission);
	// The distance from the first entry is the index, so the third mission gives 2. Subtracting
	// pointers is defined only within one array, hence the chain is looked up first. An unknown
	// mission gives 0, the same as the first of a chain; where that matters, ask `FindChain`.
	return chain ? static_cast<int>(&mission - chain->SideMissions.begin()) : 0;
}

} // namespace rooftop
