/*
 * Readies the saved arenas for a new run.
 */
#include "metagame/rules/missions/ArenaService.h"

#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/ArenaSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void ArenaService::RefreshArenas()
{
	ArenaSetState& arenas = *_storage.Get().ArenaSet;
	arenas.CurrentArenaId = ArenaId(); // the last run may have ended inside
	// Arenas that the configuration has gained get a record here; without one, `ArenaSet` would
	// throw once they're entered.
	AddMissing(arenas.ArenaStates, &ArenaState::ArenaId, _configuration.GetAllArenaIds());
	_storage.Save();
}

} // namespace rooftop
