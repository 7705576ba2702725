#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"

#include <functional>

namespace rooftop {

// The path of a thrown object. Times are seconds.
struct ThrowArc
{
	Curve HeightCurve;  // from 0 to 1, over the path
	float Duration = 0;
	float Height = 0;   // metres above the target where the curve is 1
	Vector3 Target;
};

// Moves its object to a place on an arc. An object thrown from a hand joins the arc where the arc is as high as the hand.
class ThrowController : public Component
{
public:
	// Replaces the previous throw. `finalAction` isn't called if the object becomes inactive on its way.
	void Throw(ThrowArc arc, bool calculateStartLerp, std::function<void()> finalAction = {});
	bool IsActive() const { return _flight.IsPending(); }

	DESCRIBED(ThrowController)

private:
	Flow<> MovementCurve(ThrowArc arc, float startLerp, std::function<void()> finalAction);

	Task<> _flight;
};

} // namespace rooftop
