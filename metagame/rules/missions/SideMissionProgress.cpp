/*
 * Keeps the course of side mission chains: which are proposed, which is current, how often each
 * mission was spawned and how many were completed. A chain is selected, its missions are spawned
 * and completed, and completion leaves no chain current. Completions are counted twice, for the
 * chain and in total, and the resets touch only the chain's count. The state is shared, and saving
 * is up to the caller.
 */
#include "metagame/rules/missions/SideMissionProgress.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/state/SideMissionProgressState.h"

namespace rooftop {

SideMissionProgress::SideMissionProgress(std::shared_ptr<SideMissionProgressState> state)
	: _state(std::move(state))
{
	// Null is stopped here, since the other methods use the state without a test.
	AssertUtils::NotNull(_state, "state");
}

int SideMissionProgress::LevelsCompleted() const { return _state->LevelsCompleted; }
MissionChainId SideMissionProgress::CurrentChainId() const { return _state->CurrentMissionChainId; }
MissionChainId SideMissionProgress::LastAcceptedChainId() const { return _state->LastAcceptedMissionChainId; }

MissionChainId SideMissionProgress::LastCompletedChainId() const
{
	return _state->LastCompletedMissionChainId;
}

const List<MissionChainId>& SideMissionProgress::ProposedChains() const
{
	return _state->ProposedSideMissionChains;
}

int SideMissionProgress::GetSpawnAmount(MissionChainId chainId, int missionIndex) const
{
	const List<int>* amounts = _state->MissionsAttemptAmountSet.Find(chainId);
	// A chain or mission that was never spawned has no entry, and a negative index is tolerated
	// too; each gives 0.
	return amounts && missionIndex >= 0 && missionIndex < amounts->Count() ? (*amounts)[missionIndex] : 0;
}

int SideMissionProgress::GetCompleteMissionAmount(MissionChainId chainId) const
{
	const int* amount = SequenceCompleteAmountSet().Find(chainId);
	return amount ? *amount : 0;
}

const Map<MissionChainId, int>& SideMissionProgress::SequenceCompleteAmountSet() const
{
	return _state->SequenceCompleteAmountSet;
}

// The two ids start out equal, but completion clears only the current one, so the last accepted
// chain remains known.
void SideMissionProgress::SelectChain(MissionChainId chainId)
{
	_state->CurrentMissionChainId = chainId;
	_state->LastAcceptedMissionChainId = chainId;
}

void SideMissionProgress::SpawnMission(MissionChainId chainId, int missionIndex)
{
	// A negative index would pass the loop below untouched and then reach outside the list.
	AssertUtils::IsValidArg(missionIndex >= 0, "missionIndex");
	List<int>& amounts = _state->MissionsAttemptAmountSet[chainId];
	// Fills the gap up to the index with zeros: for an empty list and index 2 it becomes 0, 0, 0,
	// and then the count makes it 0, 0, 1.
	while (amounts.Count() <= missionIndex)
		amounts.Add(0);
	CountUp(amounts[missionIndex]);
}

void SideMissionProgress::CompleteMission(MissionChainId chainId)
{
	CountUp(_state->SequenceCompleteAmountSet[chainId]);
	_state->LastCompletedMissionChainId = chainId;
	// Done only on completion, so after a lost mission the chain stays current.
	ResetCurrentChainId();
	CountUp(_state->LevelsCompleted);
}

void SideMissionProgress::SetProposedChains(List<MissionChainId> newProposedChains)
{
	_state->ProposedSideMissionChains = std::move(newProposedChains);
}

void SideMissionProgress::ResetCurrentChainId() { _state->CurrentMissionChainId = MissionChainId(); }
void SideMissionProgress::ResetAllProgress() { _state->SequenceCompleteAmountSet.Clear(); }

// Leaves an entry of 0, where ResetAllProgress removes the entries; GetCompleteMissionAmount
// answers 0 for both.
void SideMissionProgress::ResetChainProgress(MissionChainId chainId)
{
	_state->SequenceCompleteAmountSet[chainId] = 0;
}

} // namespace rooftop
