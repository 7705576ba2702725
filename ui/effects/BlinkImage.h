#pragma once

#include "base/maths/Curve.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Image;

// Fades an image along a curve each time that it is enabled.
class BlinkImage : public Component
{
public:
	Ref<rooftop::Image> Image;
	float Duration = 0; // seconds
	Curve AlphaCurve;   // from 0 to 1
	bool Loop = false;

	void WhenEnabled() override;

	DESCRIBED(BlinkImage)

private:
	Flow<> Blink();
};

} // namespace rooftop
