/*
 * Draws three random factors when enabled and scales them by speed and frame time in each update,
 * so that the turning doesn't depend on the frame rate.
 */
#include "studio/scene/RandomRotationUtility.h"

#include "base/random/Random.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(RandomRotationUtility, Component, Speed)

void RandomRotationUtility::WhenEnabled()
{
	Random& random = Random::OfEngine();
	_randomRotation = {random.NextFloat(), random.NextFloat(), random.NextFloat()};
}

void RandomRotationUtility::Update()
{
	const Vector3 degrees = _randomRotation * (Speed * FrameLoop::Current().Time().DeltaTime());
	Object().SetLocalRotation(Object().LocalRotation() * Quaternion::FromEuler(degrees));
}

} // namespace rooftop
