#pragma once

namespace rooftop {

// Cheats for the skill energy, which testers may switch on.
class ISkillEnergyCheatOptions
{
public:
	virtual ~ISkillEnergyCheatOptions() = default;

	virtual bool UnlimitedSkillEnergy() const = 0;
};

} // namespace rooftop
