#pragma once

#include "base/events/Subscription.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Curve;
class Image;

// Grows an image while its object is pressed, as the UiSettings say, and shrinks it back afterwards from the size that
// it has reached.
class AnimatedImage : public Component
{
public:
	Ref<Image> Target; // by default the image of its own object
	bool IsTouchEnabled = false;

	void StartTouchDown();
	void StartTouchUp();

	void WhenCreated() override;

	DESCRIBED(AnimatedImage)

private:
	Task<> Scale(const Vector3& goal, const Curve& curve, float duration) const;

	Vector3 _startScale;
	Task<> _touchDown;
	Task<> _touchUp;
	Subscription _down;
	Subscription _up;
	Subscription _exit;
};

} // namespace rooftop
