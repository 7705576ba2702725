/*
 * Implements the side mission progress provider on top of the game state storage, which it only
 * refers to and must not outlive.
 */
#pragma once

#include "metagame/rules/missions/ISideMissionProgressProvider.h"

namespace rooftop {

class IGameStateStorage;

class SideMissionProgressProvider final : public ISideMissionProgressProvider
{
public:
	explicit SideMissionProgressProvider(IGameStateStorage& storage) : _storage(storage) {}

	SideMissionProgress Get() const override;

private:
	IGameStateStorage& _storage;
};

} // namespace rooftop
