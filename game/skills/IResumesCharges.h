#pragma once

namespace rooftop {

// A skill whose charges go on where they stood in the hero's last body.
class IResumesCharges
{
public:
	virtual ~IResumesCharges() = default;

	// `seconds` have passed since it had so many, or, where all come back together, since the last one was spent.
	virtual void ResumeCharges(float charges, float seconds) = 0;
};

} // namespace rooftop
