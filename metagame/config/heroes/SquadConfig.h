#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The heroes between whom the player switches.
struct SquadConfig
{
	int MembersAmountLimit = 0;                    // nothing reads it
	float SkillEnergyIncomeScale = 0;
	Text ChangeEffect;                             // shown when another hero takes over
	List<std::string> AvailableToInterruptFamilies; // of skills that the switch may interrupt

	DESCRIBED(SquadConfig)
};

} // namespace rooftop
