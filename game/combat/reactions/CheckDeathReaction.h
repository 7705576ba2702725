#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// Gives the skill that dealt the last hit some time to end. Whom that hit has killed then dies, at the latest with the skill.
class CheckDeathReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
	void CleanUp() override;
};

} // namespace rooftop
