/*
 * Gives out a SideMissionProgress built over the shared record in the current game state, so that
 * changes made through it reach that record.
 */
#include "metagame/rules/missions/SideMissionProgressProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"

namespace rooftop {

SideMissionProgress SideMissionProgressProvider::Get() const
{
	return SideMissionProgress(_storage.Get().SideMissionProgress.Share());
}

} // namespace rooftop
