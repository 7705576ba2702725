/*
 * Lists the events open to the player, completes their missions and sets their levels directly.
 * Each method gets an EventMissionSet from the provider and works through it on the shared state.
 * Completion also goes through the cash analytics and the content service.
 */
#include "metagame/rules/missions/EventMissionProgressService.h"

#include "metagame/config/missions/IEventMissionConfiguration.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/IEventMissionSetProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

std::vector<EventMissionId> EventMissionProgressService::GetAvailableMissions() const
{
	EventMissionSet events = _events.Get();
	int level = _campaign.CurrentLevel();
	std::vector<EventMissionId> available = _configuration.GetAllEventMissionIds();
	// Filters a local copy, so the configuration's list is untouched and its order is kept.
	std::erase_if(available, [&](EventMissionId id) { return !events.IsEventMissionAvailable(id, level); });
	return available;
}

Contents EventMissionProgressService::CompleteMission(EventMissionId eventMissionId)
{
	EventMissionSet events = _events.Get();
	// Must come before the count goes up: with 2 completed this asks for level 3, but after
	// CompleteMission it would ask for 4. An unknown event also throws here, before anything has
	// changed.
	Contents rewards = events.GetNextRewards(eventMissionId);
	events.CompleteMission(eventMissionId);
	_cashFlow.EarnedFromEventMissionComplete(eventMissionId, rewards);
	return _contents.ApplyContent(rewards);
}

void EventMissionProgressService::ResetMission(EventMissionId eventMissionId)
{
	// Level 0 means no completed missions; the call below saves as well.
	SetLevelByCheat(eventMissionId, 0);
}

void EventMissionProgressService::SetLevelByCheat(EventMissionId eventMissionId, int eventMissionLevel)
{
	_events.Get().SetLevelByCheats(eventMissionId, eventMissionLevel);
	_storage.Save();
}

} // namespace rooftop
