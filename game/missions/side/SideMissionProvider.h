/*
 * Declares the provider that tells which side missions are open to the player. It keeps references
 * only and changes nothing itself, so the five objects passed in must outlive it.
 */
#pragma once

#include "game/missions/ISideMissionProvider.h"

namespace rooftop {

class IDistrictProvider;
class ISceneService;
class ISideMissionDatabase;
class ISideMissionProgressProvider;
class ISideMissionProgressService;

class SideMissionProvider final : public ISideMissionProvider
{
public:
	SideMissionProvider(const ISideMissionDatabase& database, const ISideMissionProgressProvider& progress,
		const ISideMissionProgressService& completed, const ISceneService& scenes, const IDistrictProvider& districts)
		: _database(database), _progress(progress), _completed(completed), _scenes(scenes), _districts(districts) {}

	std::vector<const SideMissionChainDatabaseEntry*> GetAvailable(std::span<const MissionChainId> excluded) const override;
	const SideMissionDatabaseEntry* FindNextMission(const MissionChainId& chainId) const override;
	const SideMissionDatabaseEntry* CurrentSideMission() const override;
	std::vector<MissionChainId> GetCompletedSideMissionChainIds() const override;

private:
	// The lookup by id and GetAvailable both end here. Null means that the chain is empty or has
	// no mission left for this scene.
	const SideMissionDatabaseEntry* FindNextMission(const SideMissionChainDatabaseEntry& chain) const;

	const ISideMissionDatabase& _database;
	const ISideMissionProgressProvider& _progress;
	// Asked only whether a finite chain is complete; counts and the current chain come from
	// _progress.
	const ISideMissionProgressService& _completed;
	const ISceneService& _scenes;
	const IDistrictProvider& _districts;
};

} // namespace rooftop
