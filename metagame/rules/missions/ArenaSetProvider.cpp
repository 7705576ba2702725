/*
 * Wraps the game's own arena state anew on each call, so changes made through the set reach the
 * game.
 */
#include "metagame/rules/missions/ArenaSetProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/state/GameState.h"

namespace rooftop {

ArenaSet ArenaSetProvider::Get() const
{
	return ArenaSet(_storage.Get().ArenaSet.Share(), _configuration);
}

} // namespace rooftop
