/*
 * Covers a side mission chain from proposal and selection to the spawning and completion of its
 * missions.
 */
#pragma once

#include "base/ids/MissionChainId.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

// Chains of missions that the player picks from a proposal.
class ISideMissionProgressService
{
public:
	virtual ~ISideMissionProgressService() = default;

	virtual MissionChainId LastCompletedChainId() const = 0;
	virtual MissionChainId LastAcceptedChainId() const = 0;
	// A reference, so a caller who keeps the proposal past a later SetProposedChains should copy
	// it.
	virtual const List<MissionChainId>& ProposedChains() const = 0;

	virtual void SpawnMission(MissionChainId chainId, int missionIndex) = 0;
	virtual void CompleteMission(MissionChainId chainId, bool hasCompleteScreen, const Contents& reward) = 0;
	virtual void SelectChain(MissionChainId chainId) = 0;
	// Takes the list by value, so a caller can move in one it no longer needs.
	virtual void SetProposedChains(List<MissionChainId> newProposedChains) = 0;
	virtual bool CheckChainIsComplete(MissionChainId missionChainId, int chainMissionCount) const = 0;
};

} // namespace rooftop
