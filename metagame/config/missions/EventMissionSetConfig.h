#pragma once

#include "base/ids/EventMissionId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct IContent;
struct TextNotificationConfig;

struct EventMissionLevelRewardConfig
{
	int EventMissionLevel = 0;
	List<Owned<IContent>> Rewards;

	DESCRIBED(EventMissionLevelRewardConfig)
};

// What the missions of an event give. Only special levels have an entry of their own.
struct EventMissionLevelRewardSetConfig
{
	const List<Owned<IContent>>& GetRewards(int eventMissionLevel) const;

	List<Owned<EventMissionLevelRewardConfig>> LevelRewardConfigs;
	List<Owned<IContent>> DefaultReward;

	DESCRIBED(EventMissionLevelRewardSetConfig)
};

struct EventMissionLevelViewConfig
{
	int EventMissionLevel = 0;
	Owned<TextNotificationConfig> NotificationConfig;

	DESCRIBED(EventMissionLevelViewConfig)
};

// An event's level is the number of its missions that the player has completed.
struct EventMissionConfig
{
	rooftop::EventMissionId EventMissionId;
	bool IsEnabled = false;
	int CampaignLevelRequired = 0;
	Owned<EventMissionLevelRewardSetConfig> LevelRewardSetConfig;
	List<Owned<EventMissionLevelViewConfig>> EventMissionLevelViewSetConfig; // other levels announce nothing

	DESCRIBED(EventMissionConfig)
};

struct EventMissionSetConfig
{
	List<Owned<EventMissionConfig>> Items = Empty;

	DESCRIBED(EventMissionSetConfig)
};

} // namespace rooftop
