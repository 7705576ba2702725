#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// A unit slams into the ground and lies there. A deep fall kills all but the hero, when it would stand up.
class GroundHitReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	bool IsFallFatal() const;
	void DieOfFall();
};

} // namespace rooftop
