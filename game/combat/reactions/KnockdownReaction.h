#pragma once

#include "game/combat/reactions/AirborneReaction.h"

namespace rooftop {

// Throws a unit off its feet, away from who struck it. At the top it goes on as a fall.
class KnockdownReaction final : public AirborneReaction
{
public:
	using AirborneReaction::AirborneReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;

private:
	void FaceInflictor(const IUnit* inflictor);
};

} // namespace rooftop
