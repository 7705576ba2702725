/*
 * Runs a scaling animation as a flow that sets a new scale each frame. StartScaling replaces any
 * animation under way, and ScaleLoop calls Scale until it ends or is stopped. Endings go through
 * Finish, which runs the authored calls and then raises FinishAction, whereas StopCoroutine alone
 * tells nobody.
 */
#include "studio/canvas/UIScalableObject.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(UIScalableObject, Component, ObjectsForScale, PlayOnAwake, Loop, LoopType, StartScale,
	FinalScale, AnimationLength, Type, Curve, StopEvent)

void UIScalableObject::WhenEnabled()
{
	if (PlayOnAwake)
		StartScaling();
}

void UIScalableObject::WhenDisabled()
{
	// Without an animation under way there is no ending to report.
	if (_coroutine != nullptr)
		Finish();
}

void UIScalableObject::StartScaling()
{
	StopCoroutine();
	if (!IsRunning())
		return Finish();
	_coroutine = Flows().Start(ScaleLoop(AnimationLength));
}

void UIScalableObject::StartScaling(float duration)
{
	AnimationLength = duration;
	StartScaling();
}

void UIScalableObject::StopCoroutine() { std::exchange(_coroutine, {}).Stop(); }

// What it calls may start it again, which ends at once in a closed window.
void UIScalableObject::Finish()
{
	StopCoroutine();
	if (_isFinishing)
		return;
	// The flag is reset on every way out, even by an exception. While it is set, a nested Finish
	// only stops the animation; otherwise a listener that restarts it on an inactive object would
	// recurse without end.
	const struct Guard
	{
		bool& IsFinishing;
		~Guard() { IsFinishing = false; }
	} guard{_isFinishing = true};
	for (const AuthoredCall& call : StopEvent)
		call.Run();
	FinishAction.Raise();
}

void UIScalableObject::Scale(float fraction) const
{
	const float part = Type == MoveType::Curve ? Curve.Evaluate(fraction) : fraction;
	const Vector3 scale = Lerp(StartScale, FinalScale, part);
	for (const Ref<SceneObject>& object : ObjectsForScale)
		object->SetLocalScale(scale);
	if (ObjectsForScale.IsEmpty())
		Object().SetLocalScale(scale);
}

Flow<> UIScalableObject::ScaleLoop(float loopDuration)
{
	const Clock& clock = FrameLoop::Current().Time();
	bool isForward = true;
	for (float time = 0;;)
	{
		// The test also covers a duration of 0, which is never divided by.
		Scale(time < loopDuration ? time / loopDuration : 1);
		co_await NextFrame();
		time += isForward ? clock.DeltaTime() : -clock.DeltaTime();
		if (isForward ? time < loopDuration : time > 0)
			continue;
		if (!Loop)
			co_return Finish();
		// With a length of 2, PingPong sets a time of 2.01 back to 2 and runs backwards, then
		// turns again at 0. Repeat jumps to 0 and stays forward.
		const bool isAtEnd = isForward && LoopType == ScaleLoopType::PingPong;
		time = isAtEnd ? loopDuration : 0;
		isForward = !isAtEnd;
	}
}

} // namespace rooftop
