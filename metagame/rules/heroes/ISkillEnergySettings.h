#pragma once

namespace rooftop {

class ISkillEnergySettings
{
public:
	virtual ~ISkillEnergySettings() = default;

	virtual int RequiredAmountForUse() const = 0; // by an ultimate; nobody stores more
};

} // namespace rooftop
