/*
 * Answers questions about the camp mission straight from the game config. Each getter goes through
 * Config(), which asks the provider again on each call, so nothing is remembered here between two
 * calls. Values pass unchanged except the check interval, which becomes a Duration.
 */
#include "metagame/config/missions/DazuCampMissionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/DazuCampMissionConfig.h"

namespace rooftop {

int DazuCampMissionConfiguration::CampaignLevelRequired() const
{
	return Config().CampaignLevelRequired;
}

float DazuCampMissionConfiguration::AcceptanceDistance() const
{
	return Config().AcceptanceDistance;
}

float DazuCampMissionConfiguration::AppearanceDistance() const
{
	return Config().AppearanceDistance;
}

float DazuCampMissionConfiguration::FailDistance() const
{
	return Config().FailDistance;
}

float DazuCampMissionConfiguration::DetectionDistance() const
{
	return Config().DetectionDistance;
}

Duration DazuCampMissionConfiguration::CheckInterval() const
{
	// The config holds a plain float, so 1.5 there means one and a half seconds.
	return Duration::FromSeconds(Config().CheckIntervalSeconds);
}

Rarity DazuCampMissionConfiguration::SuitcaseRarity() const
{
	return Config().SuitcaseRarity;
}

int DazuCampMissionConfiguration::SuitcasesCount() const
{
	return Config().SuitcasesCount;
}

const IContent* DazuCampMissionConfiguration::Reward() const
{
	// The content stays owned by the config; the pointer is null when no reward is set.
	return Config().Reward.Get();
}

int DazuCampMissionConfiguration::RewardCount() const
{
	return Config().RewardCount;
}

const DazuCampMissionConfig& DazuCampMissionConfiguration::Config() const
{
	return Need(_gameConfigProvider.Get().DazuCampMission, "DazuCampMission");
}

} // namespace rooftop
