#pragma once

#include "game/combat/reactions/AirborneReaction.h"

// By gravity down to the ground, which the unit then hits.

namespace rooftop {

// The unit was knocked down, and falls on its back.
class FallDownReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
};

// Nobody knocked the unit down: it has lost its ground.
class GravityLandReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

protected:
	Flow<> Run() override;
	void CleanUp() override;
};

} // namespace rooftop
