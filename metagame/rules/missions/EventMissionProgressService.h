/*
 * Stands between callers and the event set, adding the campaign level, the rewards and the saving
 * that the set does not handle itself.
 */
#pragma once

#include "metagame/rules/missions/IEventMissionProgressService.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICashFlowAnalyticSender;
class IContentService;
class IEventMissionConfiguration;
class IEventMissionSetProvider;
class IGameStateStorage;

class EventMissionProgressService final : public IEventMissionProgressService
{
public:
	EventMissionProgressService(IGameStateStorage& storage, const IEventMissionSetProvider& events,
		const IEventMissionConfiguration& configuration, const ICampaignLevelProvider& campaign,
		IContentService& contents, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _events(events), _configuration(configuration), _campaign(campaign), _contents(contents),
		_cashFlow(cashFlow) {}

	std::vector<EventMissionId> GetAvailableMissions() const override;
	// Throws for an event that has no entry in the state, whereas SetLevelByCheat leaves the
	// levels as they are.
	Contents CompleteMission(EventMissionId eventMissionId) override;
	void ResetMission(EventMissionId eventMissionId) override;
	void SetLevelByCheat(EventMissionId eventMissionId, int eventMissionLevel) override;

private:
	IGameStateStorage& _storage;
	// Const covers the provider only; the EventMissionSet it answers can still change the shared
	// state.
	const IEventMissionSetProvider& _events;
	const IEventMissionConfiguration& _configuration;
	// Supplies the player's level, against which the events' availability is checked.
	const ICampaignLevelProvider& _campaign;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
