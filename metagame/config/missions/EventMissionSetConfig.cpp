/*
 * Describes the event mission settings and picks the rewards of a level: its own entry if there is
 * one, else the default.
 */
#include "metagame/config/missions/EventMissionSetConfig.h"

#include "metagame/config/Lookup.h"

namespace rooftop {

DESCRIBE(EventMissionLevelRewardConfig, EventMissionLevel, Rewards)
DESCRIBE(EventMissionLevelRewardSetConfig, LevelRewardConfigs, DefaultReward)
DESCRIBE(EventMissionLevelViewConfig, EventMissionLevel, NotificationConfig)
DESCRIBE(EventMissionConfig, EventMissionId, IsEnabled, CampaignLevelRequired, LevelRewardSetConfig,
	EventMissionLevelViewSetConfig)
DESCRIBE(EventMissionSetConfig, Items)

const List<Owned<IContent>>& EventMissionLevelRewardSetConfig::GetRewards(int eventMissionLevel) const
{
	const EventMissionLevelRewardConfig* level =
		FindFirst(LevelRewardConfigs, &EventMissionLevelRewardConfig::EventMissionLevel, eventMissionLevel);
	// An entry with an empty list still wins over the default. With entries for 3 and 5, level 4
	// gets DefaultReward. Both branches are members of the same type, so a reference is returned
	// and no temporary.
	return level ? level->Rewards : DefaultReward;
}

} // namespace rooftop
