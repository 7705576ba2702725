#pragma once

#include "base/records/Owned.h"

namespace rooftop {

struct GameState;

// The one game of this device. Until it was read or created at the start, `Get` and `Save` are invalid
// operations.
class IGameStateStorage
{
public:
	virtual ~IGameStateStorage() = default;

	virtual bool IsStateExists() const = 0;
	virtual GameState& Get() = 0;
	virtual void Create(Owned<GameState> gameState) = 0; // it takes the place of any other and of its entities

	// Saves the game once at the end of the frame, however often this is called.
	virtual void Save() = 0;
};

} // namespace rooftop
