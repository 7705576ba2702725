/*
 * Names the fields of DazuCampMissionConfig for its description, in the order of the struct.
 */
#include "metagame/config/missions/DazuCampMissionConfig.h"

namespace rooftop {

DESCRIBE(DazuCampMissionConfig, CampaignLevelRequired, AcceptanceDistance, AppearanceDistance, FailDistance,
	DetectionDistance, CheckIntervalSeconds, SuitcaseRarity, SuitcasesCount, Reward, RewardCount)

} // namespace rooftop
