/*
 * Describes portal mission progress: the active one, the last index and the counts.
 */
#include "metagame/state/PortalMissionProgressState.h"

namespace rooftop {

DESCRIBE(PortalMissionProgressState, HasActiveMission, LastActivatedMissionIndex, ActivatedMissionsCount,
	CampaignPlusSideLevelLastPortalPlayed, CompletedMissionsCount)

} // namespace rooftop
