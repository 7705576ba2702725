/*
 * Switches between day and night, and saves the choice with the game.
 */
#include "game/city/daytime/EnvironmentService.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/EnvironmentState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void EnvironmentService::RequestNextTimeMode()
{
	std::optional<TimeMode>& stored = _game.Get().Environment->TimeMode;
	// Without a stored mode the first one is Day.
	_current = stored == TimeMode::Day ? TimeMode::Night : TimeMode::Day;
	stored = _current;
	_game.Save();
}

} // namespace rooftop
