/*
 * Works out an acceleration factor from how far the observed parameter, as a share of full scale,
 * lies from a value kept between calls. Each call reads that value before replacing it, so an
 * answer depends on the call before.
 */
#include "studio/maths/FloatTransition.h"

#include "base/maths/Maths.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE(FloatTransitionSettings, TransitionAccelerationSpeed, AccelerationCurve, MaxObservedValue)

float FloatTransition::GetCurrentAcceleration(float, float observedParameter)
{
	float acceleration = GetTransitionAcceleration(observedParameter);
	float result = acceleration * _settings.TransitionAccelerationSpeed;
	_transitionAcceleration = MoveTowards(0, acceleration, result * FrameLoop::Current().Time().DeltaTime());
	return result;
}

float FloatTransition::GetNormalizedParameter(float observedParameter) const
{
	// A parameter of 0 counts as 0, even where the full scale was left out.
	return observedParameter == 0 ? 0 : Clamp01(std::abs(observedParameter) / _settings.MaxObservedValue);
}

float FloatTransition::GetTransitionAcceleration(float observedParameter) const
{
	float difference = GetNormalizedParameter(observedParameter) - _transitionAcceleration;
	// The 1 keeps the speed setting in force where the curve gives 0; a curve value of 0.5 with
	// speed 2 gives 1.5 * 2 = 3.
	return _settings.AccelerationCurve.Evaluate(std::abs(difference)) + 1;
}

} // namespace rooftop
