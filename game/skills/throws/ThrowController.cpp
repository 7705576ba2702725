/*
 * Flies an object along a height curve to a target and then calls back. Throw finds the part of
 * the arc at which the object joins, and MovementCurve carries it on from there, frame by frame.
 */
#include "game/skills/throws/ThrowController.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"

#include "game/core/GameTime.h"
#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ThrowController, Component)

static float HeightAt(const ThrowArc& arc, float part)
{
	return arc.Target.y + Clamp01(arc.HeightCurve.Evaluate(part)) * arc.Height;
}

// The first part of the arc that is as high as this. Just above 1 if the whole arc is lower.
static float FindStart(const ThrowArc& arc, float height)
{
	// Begins below 0, since a negative start makes the flight longer: with a start of -0.2 and a
	// Duration of 1 s it takes 1.2 s.
	for (int step = -49; step <= 100; ++step)
		if (const float part = static_cast<float>(step) / 100; height <= HeightAt(arc, part))
			return part;
	return 1.01f;
}

void ThrowController::Throw(ThrowArc arc, bool calculateStartLerp, std::function<void()> finalAction)
{
	const float start = calculateStartLerp ? FindStart(arc, Object().Position().y) : 0;
	Object().SetParent(nullptr);
	// The old flight has to end first, or two flows would both set the position.
	Flows().Stop();
	_flight = Flows().Start(MovementCurve(std::move(arc), start, std::move(finalAction)));
}

Flow<> ThrowController::MovementCurve(ThrowArc arc, float startLerp, std::function<void()> finalAction)
{
	Vector3 start = Object().Position();
	start.x -= startLerp * startLerp * (arc.Target.x - start.x);
	// With a Duration of 0 the loop would be skipped and the object would never get to the target.
	const float duration = std::max(arc.Duration, 0.01f);
	for (float time = startLerp * duration; time < duration;)
	{
		time += FrameTime();
		co_await NextFrame();
		const float part = time / duration;
		Vector3 place = Lerp(start, arc.Target, Clamp01(part));
		place.y = HeightAt(arc, part);
		Object().SetPosition(place);
	}
	if (finalAction)
		finalAction();
}

} // namespace rooftop
