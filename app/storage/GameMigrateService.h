#pragma once
#include "metagame/rules/game/IGameMigrateService.h"
namespace rooftop {
class GameMigrateService final : public IGameMigrateService { public: void Migrate(GameState&) override {} };
} // namespace rooftop
