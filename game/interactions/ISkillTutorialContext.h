#pragma once

namespace rooftop {

// The tutorial of a skill that runs now.
class ISkillTutorialContext
{
public:
	virtual ~ISkillTutorialContext() = default;

	virtual double CurrentStepActivationTimestamp() const = 0; // in unscaled seconds since the start
};

} // namespace rooftop
