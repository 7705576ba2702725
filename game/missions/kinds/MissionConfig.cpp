#include "game/missions/kinds/MissionConfig.h"

#include "game/missions/phases/SetMusicThemePhase.h"

namespace rooftop {

DESCRIBE_INTERFACE(IMissionNarrativeConfig)
DESCRIBE(MissionConfig, ShowMissionNarrativeOnStart, ShowMissionIndicator, StartMissionNarrative, SetMusicThemeConfig)

} // namespace rooftop
