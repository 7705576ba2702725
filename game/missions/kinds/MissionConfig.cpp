/*
 * Describes the settings common to the missions and supplies defaults that add no reward and
 * report no error, so a kind overrides only what it needs.
 */
#include "game/missions/kinds/MissionConfig.h"

#include "engine/assets/ContentRule.h"
#include "game/missions/phases/SetMusicThemePhase.h"

namespace rooftop {

DESCRIBE_INTERFACE(IMissionNarrativeConfig)
DESCRIBE(MessageMissionNarrativeConfig, MissionNameId, MessageCategorySet)
RULE(MessageMissionNarrativeConfig, MissionNameId, Needed())
DESCRIBE(MissionConfig, ShowMissionNarrativeOnStart, ShowMissionIndicator, StartMissionNarrative, SetMusicThemeConfig)

void MissionConfig::AddReward(bool, Contents&) const {}
void MissionConfig::Check(ContentReader&) const {}

} // namespace rooftop
