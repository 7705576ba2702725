/*
 * Describes the progress in side missions; the obsolete CurrentLevel stays listed beside
 * LevelsCompleted.
 */
#include "metagame/state/SideMissionProgressState.h"

namespace rooftop {

DESCRIBE(SideMissionProgressState, SequenceCompleteAmountSet, MissionsAttemptAmountSet, CurrentMissionChainId,
	LastCompletedMissionChainId, LastAcceptedMissionChainId, ProposedSideMissionChains, CurrentLevel, LevelsCompleted)

} // namespace rooftop
