/*
 * Holds an object over a head on the canvas. Follow jumps there if it wasn't following yet, and
 * LateUpdate then closes a part of the gap in each frame.
 */
#include "ui/battle/cash/HeadFollower.h"

#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "studio/canvas/UiUtility.h"

#include <algorithm>
#include <utility>

namespace rooftop {

DESCRIBE_DERIVED(HeadFollower, ViewPart, HeadOffset)

void HeadFollower::Follow()
{
	if (!std::exchange(_isFollowing, true))
		Object().SetPosition(PlaceOverHead());
}

void HeadFollower::LateUpdate()
{
	constexpr float Pace = 5; // of the way that is left, a second
	if (!_isFollowing || !Head)
		return;
	// A frame of 0.02 seconds closes a tenth of the gap; from 0.2 seconds on, the clamp keeps it
	// from overshooting.
	const float part = std::clamp(FrameLoop::Current().Time().DeltaTime() * Pace, 0.0f, 1.0f);
	Object().SetPosition(Lerp(Object().Position(), PlaceOverHead(), part));
}

Vector3 HeadFollower::PlaceOverHead() const
{
	const Canvas* canvas = Canvas::FindAbove(Object());
	// Answering with its own place keeps the object where it is.
	if (!canvas || !Head)
		return Object().Position();
	return UiUtility::WorldToUISpace(canvas, Camera::FindMain(), Head->Position()) + HeadOffset * canvas->ScaleFactor();
}

} // namespace rooftop
