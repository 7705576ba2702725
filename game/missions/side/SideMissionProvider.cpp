/*
 * Works out which chains can be offered and which mission of a chain comes next. Nothing is
 * cached: every answer is derived from the database, the progress and the current scene at the
 * time of the call. GetAvailable and the lookup by id share the private FindNextMission, so a
 * chain is offered by the same rule by which its mission is later found.
 */
#include "game/missions/side/SideMissionProvider.h"

#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/districts/IDistrictProvider.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"
#include "metagame/rules/missions/SideMissionProgress.h"

#include <algorithm>

namespace rooftop {

// A conditional chain is offered only if there is no finite one, even if that is excluded here.
std::vector<const SideMissionChainDatabaseEntry*> SideMissionProvider::GetAvailable(
	std::span<const MissionChainId> excluded) const
{
	std::vector<const SideMissionChainDatabaseEntry*> available;
	// The order matters: at the turn of InfiniteConditional the list can hold finite chains only,
	// so empty() means that none of them has a mission left here.
	for (ChainType type : {ChainType::Finite, ChainType::InfiniteConditional, ChainType::Infinite})
		if (type != ChainType::InfiniteConditional || available.empty())
			for (const SideMissionChainDatabaseEntry* chain : _database.GetAllChainsByType(type))
				if (FindNextMission(*chain))
					available.push_back(chain);
	// Filtering comes last, so a finite chain in a locked district still holds back the
	// conditional ones.
	std::erase_if(available, [&](const SideMissionChainDatabaseEntry* chain) {
		return std::ranges::find(excluded, chain->ChainId()) != excluded.end()
			|| !_districts.GetDistrict(chain->DistrictId).IsUnlocked();
	});
	return available;
}

const SideMissionDatabaseEntry* SideMissionProvider::FindNextMission(const MissionChainId& chainId) const
{
	const SideMissionChainDatabaseEntry* chain = _database.FindChain(chainId);
	return chain ? FindNextMission(*chain) : nullptr;
}

// Missions of other scenes are skipped.
const SideMissionDatabaseEntry* SideMissionProvider::FindNextMission(const SideMissionChainDatabaseEntry& chain) const
{
	const int count = chain.MissionCount();
	// Also keeps the modulo below from dividing by zero.
	if (count == 0)
		return nullptr;
	int index = _progress.Get().GetCompleteMissionAmount(chain.ChainId());
	// Endless chains start over: 5 missions done in a chain of 3 give index 2. A finite chain with
	// 3 of 3 done keeps index 3, the loop doesn't run, and the result is null.
	if (_database.GetChainType(chain) != ChainType::Finite)
		index %= count;
	const SceneId scene = _scenes.CurrentSceneId();
	for (; index < count; ++index)
		if (chain.SideMissions[index].Scene == scene)
			return &chain.SideMissions[index];
	return nullptr;
}

const SideMissionDatabaseEntry* SideMissionProvider::CurrentSideMission() const
{
	return FindNextMission(_progress.Get().CurrentChainId());
}

std::vector<MissionChainId> SideMissionProvider::GetCompletedSideMissionChainIds() const
{
	std::vector<MissionChainId> completed;
	// Other types start over and are never complete.
	for (const SideMissionChainDatabaseEntry* chain : _database.GetAllChainsByType(ChainType::Finite))
		if (_completed.CheckChainIsComplete(chain->ChainId(), chain->MissionCount()))
			completed.push_back(chain->ChainId());
	return completed;
}

} // namespace rooftop
