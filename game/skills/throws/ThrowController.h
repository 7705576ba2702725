#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"

#include <functional>

namespace rooftop {

// The way of something that is lobbed. Times are seconds.
struct ThrowArc
{
	Curve HeightCurve;  // from 0 to 1, over the way
	float Duration = 0;
	float Height = 0;   // above the target, where the curve is 1
	Vector3 Target;
};

// Flies its object to a place on an arc. One that is thrown from a hand joins the arc where that is as low as the hand.
class ThrowController : public Component
{
public:
	// In place of the arc before. The end isn't told if the object becomes inactive.
	void Throw(ThrowArc arc, bool calculateStartLerp, std::function<void()> finalAction = {});
	bool IsActive() const { return _flight.IsPending(); }

	DESCRIBED(ThrowController)

private:
	Flow<> MovementCurve(ThrowArc arc, float startLerp, std::function<void()> finalAction);

	Task<> _flight;
};

} // namespace rooftop
