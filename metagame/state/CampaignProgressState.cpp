/*
 * Names the fields by which the campaign progress is described.
 */
#include "metagame/state/CampaignProgressState.h"

namespace rooftop {

DESCRIBE(CampaignProgressState, CurrentLevel, LastCompletedLevelLoot, IsLastCompletedLevelBoss)

} // namespace rooftop
