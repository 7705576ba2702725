#pragma once

#include "base/ids/MissionChainId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct SideMissionProgressState
{
	Map<MissionChainId, int> SequenceCompleteAmountSet = Empty;      // completed missions of the chain
	Map<MissionChainId, List<int>> MissionsAttemptAmountSet = Empty; // how often each mission was spawned
	MissionChainId CurrentMissionChainId;                            // the one that is played, or whose mission was lost last
	MissionChainId LastCompletedMissionChainId;
	MissionChainId LastAcceptedMissionChainId;
	List<MissionChainId> ProposedSideMissionChains = Empty;
	int CurrentLevel = 0;                                            // obsolete; see LevelsCompleted
	int LevelsCompleted = 0;                                         // side missions completed in total

	DESCRIBED(SideMissionProgressState)
};

} // namespace rooftop
