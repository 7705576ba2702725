#pragma once

#include "metagame/rules/wallet/Inventory.h"

namespace rooftop {

struct GameState;

// A game and its wallet, for as long as one operation takes.
class Game
{
public:
	explicit Game(GameState& state);

	GameState& State() const { return _state; }
	rooftop::Inventory& Inventory() { return _inventory; }

private:
	GameState& _state;
	rooftop::Inventory _inventory;
};

} // namespace rooftop
