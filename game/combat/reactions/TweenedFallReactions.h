#pragma once

#include "game/combat/reactions/AirborneReaction.h"

// Down to the floor in a given time, as skills tell it. What stands in the way doesn't matter.

namespace rooftop {

class TweenedLandReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

protected:
	Flow<> Run() override;
};

class TweenFallDownReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

protected:
	Flow<> Run() override;
	void CleanUp() override;
};

} // namespace rooftop
