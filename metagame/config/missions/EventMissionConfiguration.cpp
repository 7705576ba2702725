/*
 * Looks up event missions in the game config. Queries about one event first find its entry by id
 * through GetEventMissionConfig, then read its fields or search its lists by level. An unknown id
 * is an error, while an unlisted level is normal and leads to no notification or to the default
 * rewards.
 */
#include "metagame/config/missions/EventMissionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

std::vector<EventMissionId> EventMissionConfiguration::GetAllEventMissionIds() const
{
	std::vector<EventMissionId> ids;
	// Keeps the order of the config and includes disabled events.
	for (const EventMissionConfig& event : Records(Set().Items))
		ids.push_back(event.EventMissionId);
	return ids;
}

bool EventMissionConfiguration::IsEventMissionAvailable(EventMissionId eventMissionId, int campaignLevel) const
{
	const EventMissionConfig& event = GetEventMissionConfig(eventMissionId);
	// An event that requires level 5 is open at 5 but not at 4, and a disabled one at no level.
	return event.IsEnabled && campaignLevel >= event.CampaignLevelRequired;
}

const ITextNotificationViewInfo* EventMissionConfiguration::FindNotificationViewInfo(
	EventMissionId eventMissionId, int eventMissionLevel) const
{
	const EventMissionConfig& event = GetEventMissionConfig(eventMissionId);
	// The level must match exactly: a view for level 3 isn't used at 4.
	const EventMissionLevelViewConfig* view = FindFirst(event.EventMissionLevelViewSetConfig,
		&EventMissionLevelViewConfig::EventMissionLevel, eventMissionLevel);
	// Null has two causes: no entry for the level, or an entry without a notification.
	return view ? view->NotificationConfig.Get() : nullptr;
}

const List<Owned<IContent>>& EventMissionConfiguration::GetRewards(EventMissionId eventMissionId,
	int eventMissionLevel) const
{
	const EventMissionConfig& event = GetEventMissionConfig(eventMissionId);
	return Need(event.LevelRewardSetConfig, "LevelRewardSetConfig").GetRewards(eventMissionLevel);
}

const EventMissionSetConfig& EventMissionConfiguration::Set() const
{
	return Need(_gameConfigProvider.Get().EventMissionSet, "EventMissionSet");
}

const EventMissionConfig& EventMissionConfiguration::GetEventMissionConfig(EventMissionId eventMissionId) const
{
	return Found<InvalidOperationException>(
		FindFirst(Set().Items, &EventMissionConfig::EventMissionId, eventMissionId),
		"Can't find {0} with id {1}", "EventMissionConfig", eventMissionId);
}

} // namespace rooftop
