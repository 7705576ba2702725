/*
 * Supplies the energy that a skill use requires through the metagame's interface: 33 unless
 * authored otherwise.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"

namespace rooftop {

struct SkillEnergySettings : ISkillEnergySettings
{
	int requiredAmountForUse = 33;

	int RequiredAmountForUse() const override { return requiredAmountForUse; }

	DESCRIBED(SkillEnergySettings)
};

} // namespace rooftop
