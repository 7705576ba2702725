/*
 * Connects the event configuration, which is only read here, with the game state that receives the
 * new entries.
 */
#pragma once

#include "metagame/rules/missions/IEventMissionInitializeService.h"

namespace rooftop {

class IEventMissionConfiguration;
class IGameStateStorage;

class EventMissionInitializeService final : public IEventMissionInitializeService
{
public:
	EventMissionInitializeService(IGameStateStorage& storage, const IEventMissionConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	void RefreshEventMissions() override;

private:
	// Both references are borrowed and must outlive the service.
	IGameStateStorage& _storage;
	const IEventMissionConfiguration& _configuration;
};

} // namespace rooftop
