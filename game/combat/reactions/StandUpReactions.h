#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// The unit sinks to the ground. A `StandUpReaction` follows.
class HitAndStandUpReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
};

// The end of all that throws a unit down. Here those die whom it has killed.
class StandUpReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;

private:
	bool DiesNow();
};

} // namespace rooftop
