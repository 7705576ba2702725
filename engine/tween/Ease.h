#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How a tween runs through its time: slow at its beginning (In), at its end (Out) or at both (InOut).
enum class Ease
{
	Default, // as OutQuad
	Linear,
	InSine, OutSine, InOutSine,
	InQuad, OutQuad, InOutQuad,
	InCubic, OutCubic, InOutCubic,
	InQuart, OutQuart, InOutQuart,
	InQuint, OutQuint, InOutQuint,
	InExpo, OutExpo, InOutExpo,
	InCirc, OutCirc, InOutCirc,
	InBack, OutBack, InOutBack,
	InElastic, OutElastic, InOutElastic,
	InBounce, OutBounce, InOutBounce,
};

ENUM(Ease, Default, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic,
	InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc,
	InOutCirc, InBack, OutBack, InOutBack, InElastic, OutElastic, InOutElastic, InBounce, OutBounce, InOutBounce)

// How much of the way is done after that part of the time. Exactly 0 and 1 at the ends; in between Back and Elastic
// leave these bounds.
float Evaluate(Ease ease, float part);

// There and back so many times, first to 1 and then to minus `elasticity`, and at the end to where it began.
float Swing(float part, int times, float elasticity = 1);

} // namespace rooftop
