#include "game/missions/kinds/MissionConfig.h"

#include "game/missions/phases/SetMusicThemePhase.h"

namespace rooftop {

DESCRIBE_INTERFACE(IMissionNarrativeConfig)
DESCRIBE(MessageMissionNarrativeConfig, MissionNameId, MessageCategorySet)
DESCRIBE(MissionConfig, ShowMissionNarrativeOnStart, ShowMissionIndicator, StartMissionNarrative, SetMusicThemeConfig)

void MissionConfig::AddReward(bool, Contents&) const {}
void MissionConfig::Check(ContentReader&) const {}

} // namespace rooftop
