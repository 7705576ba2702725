#pragma once

#include "game/combat/reactions/AirborneReaction.h"

// By gravity down to the ground, which the unit then hits.

namespace rooftop {

// On its back, out of a knock-down.
class FallDownReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
};

// By itself.
class GravityLandReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

protected:
	Flow<> Run() override;
	void CleanUp() override;
};

} // namespace rooftop
