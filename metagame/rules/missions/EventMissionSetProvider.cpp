/*
 * Builds a fresh EventMissionSet on each call, over the state that the storage holds and the event
 * configuration.
 */
#include "metagame/rules/missions/EventMissionSetProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/state/GameState.h"

namespace rooftop {

EventMissionSet EventMissionSetProvider::Get() const
{
	return EventMissionSet(_storage.Get().EventMissionSet.Share(), _configuration);
}

} // namespace rooftop
