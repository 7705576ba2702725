/*
 * Wraps the encounter part of the game state anew on each call, so changes made through the result
 * reach that state.
 */
#include "metagame/rules/missions/EncounterProgressProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/EncounterProgress.h"
#include "metagame/state/GameState.h"

namespace rooftop {

EncounterProgress EncounterProgressProvider::Get() const
{
	return EncounterProgress(_storage.Get().EncounterProgress.Share());
}

} // namespace rooftop
