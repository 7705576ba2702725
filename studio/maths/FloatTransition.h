#pragma once

#include "base/maths/Curve.h"
#include "studio/maths/IFloatTransition.h"

namespace rooftop {

struct FloatTransitionSettings
{
	float TransitionAccelerationSpeed = 0;
	Curve AccelerationCurve;
	float MaxObservedValue = 0; // counts as full scale

	DESCRIBED(FloatTransitionSettings)
};

// Makes a value follow its target faster or slower, by how large something else is: a speed, an inertia. The caller
// multiplies the answer by its own acceleration and the frame's time.
class FloatTransition : public IFloatTransition
{
public:
	// The settings stay with their owner and must outlive it.
	explicit FloatTransition(const FloatTransitionSettings& settings) : _settings(settings) {}

	// Measures time by the frame, whatever `deltaTime` is.
	float GetCurrentAcceleration(float deltaTime, float observedParameter) override;

private:
	float GetNormalizedParameter(float observedParameter) const;
	float GetTransitionAcceleration(float observedParameter) const;

	const FloatTransitionSettings& _settings;
	float _transitionAcceleration = 0;
};

} // namespace rooftop
