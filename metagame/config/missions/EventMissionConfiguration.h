/*
 * Implements the event mission queries over the game config provider. Set() yields the whole event
 * section and GetEventMissionConfig() one entry of it; the public queries are built on these two,
 * with no state but the provider reference.
 */
#pragma once

#include "metagame/config/missions/IEventMissionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct EventMissionConfig;
struct EventMissionSetConfig;

class EventMissionConfiguration final : public IEventMissionConfiguration
{
public:
	explicit EventMissionConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	std::vector<EventMissionId> GetAllEventMissionIds() const override;
	bool IsEventMissionAvailable(EventMissionId eventMissionId, int campaignLevel) const override;
	const ITextNotificationViewInfo* FindNotificationViewInfo(EventMissionId eventMissionId,
		int eventMissionLevel) const override;
	const List<Owned<IContent>>& GetRewards(EventMissionId eventMissionId,
		int eventMissionLevel) const override;

private:
	const EventMissionSetConfig& Set() const;
	// Throws InvalidOperationException for an unknown id, so the queries needn't handle a missing
	// event.
	const EventMissionConfig& GetEventMissionConfig(EventMissionId eventMissionId) const;

	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
