/*
 * Carries out side mission operations on the progress that the provider gives, asking for it anew
 * in each call. SpawnMission, SelectChain and SetProposedChains change the progress first and save
 * the storage after, so that the save includes the change. Completing a mission also reports the
 * reward, hands it out and may unlock character parts.
 */
#include "metagame/rules/missions/SideMissionProgressService.h"

#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

MissionChainId SideMissionProgressService::LastCompletedChainId() const
{
	return _progress.Get().LastCompletedChainId();
}

MissionChainId SideMissionProgressService::LastAcceptedChainId() const
{
	return _progress.Get().LastAcceptedChainId();
}

const List<MissionChainId>& SideMissionProgressService::ProposedChains() const
{
	return _progress.Get().ProposedChains();
}

void SideMissionProgressService::SpawnMission(MissionChainId chainId, int missionIndex)
{
	_progress.Get().SpawnMission(chainId, missionIndex);
	_storage.Save();
}

void SideMissionProgressService::CompleteMission(MissionChainId chainId, bool hasCompleteScreen,
	const Contents& reward)
{
	// The progress moves on first, then the reward is reported under the chain's id and applied.
	// Parts are unlocked last, and only for a mission with a complete screen.
	_progress.Get().CompleteMission(chainId);
	_cashFlow.EarnedFromLevelComplete(reward, chainId.View());
	_contents.ApplyContent(reward);
	if (hasCompleteScreen)
		_unlockParts.ApplyUnlockParts();
}

void SideMissionProgressService::SelectChain(MissionChainId chainId)
{
	_progress.Get().SelectChain(chainId);
	_storage.Save();
}

void SideMissionProgressService::SetProposedChains(List<MissionChainId> newProposedChains)
{
	_progress.Get().SetProposedChains(std::move(newProposedChains));
	_storage.Save();
}

bool SideMissionProgressService::CheckChainIsComplete(MissionChainId missionChainId, int chainMissionCount) const
{
	// Held in a local while the pointer into its set is in use.
	SideMissionProgress progress = _progress.Get();
	const int* completed = progress.SequenceCompleteAmountSet().Find(missionChainId);
	// A chain without an entry is not complete, even for a count of 0. With 3 missions done, a
	// chain of 3 is complete and one of 4 is not.
	return completed && *completed >= chainMissionCount;
}

} // namespace rooftop
