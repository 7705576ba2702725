/*
 * Brings the events in the game state up to date with the configured ids, then saves.
 */
#include "metagame/rules/missions/EventMissionInitializeService.h"

#include "metagame/config/missions/IEventMissionConfiguration.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/EventMissionSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void EventMissionInitializeService::RefreshEventMissions()
{
	// EventMissionId is the field by which the configured ids are matched with the entries already
	// there.
	AddMissing(_storage.Get().EventMissionSet->EventStates, &EventMissionState::EventMissionId,
		_configuration.GetAllEventMissionIds());
	_storage.Save();
}

} // namespace rooftop
