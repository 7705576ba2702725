#pragma once

#include "game/combat/reactions/AirborneReaction.h"

namespace rooftop {

// Up into the air, and down again as far as the curve leads.
class LaunchUpReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

protected:
	Flow<> Run() override;
};

} // namespace rooftop
