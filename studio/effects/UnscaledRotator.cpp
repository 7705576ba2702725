/*
 * Turns its object a little further each frame, by unscaled time.
 */
#include "studio/effects/UnscaledRotator.h"

#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(UnscaledRotator, Component, direction, speed)

void UnscaledRotator::Update()
{
	// At speed 1, a frame of 0.02 seconds turns it by 2 degrees about z with the default
	// direction.
	const float degrees = speed * 100 * FrameLoop::Current().Time().UnscaledDeltaTime();
	Object().SetLocalRotation(Object().LocalRotation() * Quaternion::FromEuler(direction * degrees));
}

} // namespace rooftop
