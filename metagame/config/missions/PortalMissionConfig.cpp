/*
 * Names the fields of PortalMissionConfig for its description, in the order of the struct.
 */
#include "metagame/config/missions/PortalMissionConfig.h"

namespace rooftop {

DESCRIBE(PortalMissionConfig, CampaignLevelRequired, CampaignPlusSideLevelInterval, AcceptanceDistance,
	FailDistance, ActivationTimerCampaignLevelRequired, ActivationTimerIntervalSeconds,
	ActivationNotificationConfig)

} // namespace rooftop
