#pragma once

#include "base/ids/MissionChainId.h"
#include "base/records/List.h"
#include "base/records/Map.h"

#include <memory>

namespace rooftop {

struct SideMissionProgressState;

// How far the player has come in the chains of side missions.
class SideMissionProgress
{
public:
	explicit SideMissionProgress(std::shared_ptr<SideMissionProgressState> state);

	int LevelsCompleted() const;                          // missions of all chains
	MissionChainId CurrentChainId() const;                // the one that is played, or whose mission was lost last
	MissionChainId LastCompletedChainId() const;
	MissionChainId LastAcceptedChainId() const;
	const List<MissionChainId>& ProposedChains() const;

	int GetSpawnAmount(MissionChainId chainId, int missionIndex) const;
	int GetCompleteMissionAmount(MissionChainId chainId) const;
	const Map<MissionChainId, int>& SequenceCompleteAmountSet() const;

	void SelectChain(MissionChainId chainId);
	void SpawnMission(MissionChainId chainId, int missionIndex);
	void CompleteMission(MissionChainId chainId);
	void SetProposedChains(List<MissionChainId> newProposedChains);

	void ResetCurrentChainId();
	void ResetChainProgress(MissionChainId chainId);
	void ResetAllProgress(); // of the chains, not the number of missions in total

private:
	std::shared_ptr<SideMissionProgressState> _state;
};

} // namespace rooftop
