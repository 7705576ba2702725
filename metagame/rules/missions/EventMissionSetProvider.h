/*
 * Pairs the saved event state with its configuration, so that users of the set need to know
 * neither.
 */
#pragma once

#include "metagame/rules/missions/IEventMissionSetProvider.h"

namespace rooftop {

class IEventMissionConfiguration;
class IGameStateStorage;

class EventMissionSetProvider final : public IEventMissionSetProvider
{
public:
	EventMissionSetProvider(IGameStateStorage& storage, const IEventMissionConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	EventMissionSet Get() const override;

private:
	IGameStateStorage& _storage;
	// Passed on by reference into each set, so it must outlive those too.
	const IEventMissionConfiguration& _configuration;
};

} // namespace rooftop
