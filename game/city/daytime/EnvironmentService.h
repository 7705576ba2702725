#pragma once

#include "game/city/IEnvironmentService.h"
#include "metagame/core/TimeMode.h"

namespace rooftop {

class IGameStateStorage;

// Day and night take turns, also from one start of the game to the next.
class EnvironmentService final : public IEnvironmentService
{
public:
	explicit EnvironmentService(IGameStateStorage& game) : _game(game) {}

	TimeMode CurrentTimeMode() const override { return _current; }
	void RequestNextTimeMode() override;

private:
	IGameStateStorage& _game;
	TimeMode _current = TimeMode::Day;
};

} // namespace rooftop
