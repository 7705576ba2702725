#pragma once

namespace rooftop {

// What testers may switch.
class ISkillEnergyCheatOptions
{
public:
	virtual ~ISkillEnergyCheatOptions() = default;

	virtual bool UnlimitedSkillEnergy() const = 0;
};

} // namespace rooftop
