/*
 * Ties a borrowed game state to an inventory that shares the state's own record, so changes to the
 * wallet land in the game.
 */
#include "metagame/rules/game/Game.h"

#include "metagame/state/GameState.h"
#include "metagame/state/InventoryState.h"

namespace rooftop {

Game::Game(GameState& state) : _state(state), _inventory(state.Inventory.Share()) {}

} // namespace rooftop
