/*
 * Names the fields of the encounter settings and of the skip entries that they hold as a list in
 * SkipConfig.
 */
#include "metagame/config/missions/EncounterMissionConfig.h"

namespace rooftop {

DESCRIBE(EncounterMissionSkipConfig, CampaignMissionType, DistanceToCampaignMissionPoint)
DESCRIBE(EncounterMissionConfig, NewEncounterTimer, EncounterAcceptanceDistance,
	MinEncounterAppearanceDistance, MaxEncounterAppearanceDistance, EncounterSkipDistance, EncounterSkipTime,
	EncounterFailDistance, EncounterDestroyDistance, SpawnEncountersStartingFromLevel, SkipConfig)

} // namespace rooftop
