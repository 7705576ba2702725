#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// Gives the skill that dealt the last hit some time to end. Whom that hit has killed dies when this time is up, or else with
// the skill.
class CheckDeathReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	enum class Killer { Gone, Done, Busy };
	Killer _killer = Killer::Gone; // the skill, when it was looked at last
};

} // namespace rooftop
