/*
 * Gives callers an acceleration for an observed parameter, however it is worked out.
 */
#pragma once

namespace rooftop {

class IFloatTransition
{
public:
	virtual ~IFloatTransition() = default;

	virtual float GetCurrentAcceleration(float deltaTime, float observedParameter) = 0;
};

} // namespace rooftop
