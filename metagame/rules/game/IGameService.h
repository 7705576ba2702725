#pragma once

#include "base/time/Duration.h"

namespace rooftop {

struct CreateGameData;

// The beginning of a game.
class IGameService
{
public:
	virtual ~IGameService() = default;

	virtual bool IsGameCreated() const = 0;
	virtual void CreateGame(const CreateGameData& data) = 0; // in place of the one there is
	virtual void GiveFirstHero() = 0;                        // the one of a new game, to a game that has lost its own
	virtual Duration TimeSinceGameCreated() const = 0;
	virtual bool IsNoAdsPurchased() const = 0;
};

} // namespace rooftop
