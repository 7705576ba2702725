#pragma once

namespace rooftop {

struct GameState;

class IGameMigrateService
{
public:
	virtual ~IGameMigrateService() = default;

	// Brings a game that an older client saved up to the running one.
	virtual void Migrate(GameState& gameState) = 0;
};

} // namespace rooftop
