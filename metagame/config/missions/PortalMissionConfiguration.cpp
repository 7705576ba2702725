/*
 * Reads the portal mission settings from the game config. Each getter takes its field through
 * Config(), which asks the provider anew, so no value is kept here between calls. Levels,
 * distances and the timer are given out as they are; applying them is up to the caller.
 */
#include "metagame/config/missions/PortalMissionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/PortalMissionConfig.h"
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

int PortalMissionConfiguration::CampaignLevelRequired() const
{
	return Config().CampaignLevelRequired;
}

int PortalMissionConfiguration::CampaignPlusSideLevelInterval() const
{
	return Config().CampaignPlusSideLevelInterval;
}

float PortalMissionConfiguration::AcceptanceDistance() const
{
	return Config().AcceptanceDistance;
}

float PortalMissionConfiguration::FailDistance() const
{
	return Config().FailDistance;
}

float PortalMissionConfiguration::ActivationTimerIntervalSeconds() const
{
	// Plain seconds, unlike the camp mission's CheckInterval, which is a Duration.
	return Config().ActivationTimerIntervalSeconds;
}

int PortalMissionConfiguration::ActivationTimerCampaignLevelRequired() const
{
	return Config().ActivationTimerCampaignLevelRequired;
}

const ITextNotificationViewInfo& PortalMissionConfiguration::ActivationNotificationViewInfo() const
{
	// The result is a reference, so callers have no null to test for, unlike with an event's
	// notification.
	return Need(Config().ActivationNotificationConfig, "ActivationNotificationConfig");
}

const PortalMissionConfig& PortalMissionConfiguration::Config() const
{
	return Need(_gameConfigProvider.Get().PortalMission, "PortalMission");
}

} // namespace rooftop
