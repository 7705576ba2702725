/*
 * Builds waits, lerps, scene loads and blinking as routines that suspend until a time or frame has
 * come and then call an optional action. The overloads that take a component build the same
 * routine, hand it to that component's flows and return the task. WaitAndStartInContainer runs it
 * in a container of its own instead. Loops that last several frames add up the frame loop's delta
 * times to know how far they are.
 */
#include "studio/routines/CoroutineExtention.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scenes.h"
#include "studio/maths/MathUtilities.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

namespace {

// Calling an empty std::function throws std::bad_function_call, so this check is what makes the
// actions optional.
void Call(const CoroutineExtention::Action& act)
{
	if (act)
		act();
}

// 0 ÷ 0 counts as 1.
float Fraction(float elapsed, float time)
{
	float fraction = elapsed / time;
	// The test has to be this way round: NaN < 1 is false and gives 1, while a test for above 1
	// would let NaN through. An elapsed 0.6 of 0.5 gives 1.2, which is cut to 1.
	return fraction < 1 ? fraction : 1;
}

void SetEnabled(const std::vector<Ref<Renderer>>& meshes, bool isEnabled)
{
	// A mesh may be destroyed between two frames of the blinking, so each reference is tested on
	// every pass.
	for (const Ref<Renderer>& mesh : meshes)
		if (mesh)
			mesh->SetEnabled(isEnabled);
}

// Sets the priority back even if the scene that loads replaces the one whose component waits for it.
struct HighLoadingPriority
{
	HighLoadingPriority() { Scenes::Current().SetLoadingPriority(LoadingPriority::High); }
	// A copy would set the priority back a second time, when its own life ends.
	HighLoadingPriority(const HighLoadingPriority&) = delete;
	~HighLoadingPriority() { Scenes::Current().SetLoadingPriority(LoadingPriority::Normal); }
};

} // namespace

Flow<> CoroutineExtention::WaitAndStart(float time, Action act)
{
	co_await Seconds(time);
	Call(act);
}

Flow<> CoroutineExtention::WaitForRealTimeAndStart(float time, Action action)
{
	co_await RealSeconds(time);
	Call(action);
}

Flow<> CoroutineExtention::WaitForFramesAndStart(int frames, Action act)
{
	co_await Frames(frames);
	Call(act);
}

Flow<> CoroutineExtention::WaitForEndOfFrameAndStart(Action act)
{
	co_await EndOfFrame();
	Call(act);
}

Flow<> CoroutineExtention::WaitForTimerFrameAndStart(int frames, Action act)
{
	co_await Updates(frames);
	Call(act);
}

Flow<> CoroutineExtention::StartLerp(float time, Lerp func, Action endFunc, bool useRealtime)
{
	const Clock& clock = FrameLoop::Current().Time();
	float elapsed = 0;
	// The condition looks at the fraction that was just passed on, so 1 is still passed before the
	// loop ends. With a time of 1 and frames of 0.4 seconds, func gets 0, 0.4, 0.8 and 1.
	for (float fraction = 0; fraction < 1;)
	{
		fraction = Fraction(elapsed, time);
		if (func)
			func(fraction);
		co_await NextFrame();
		// Added only after the wait, so the first value is 0 however long the current frame is.
		elapsed += useRealtime ? clock.UnscaledDeltaTime() : clock.DeltaTime();
	}
	Call(endFunc);
}

Flow<> CoroutineExtention::EndOfFrameLerp(float time, Lerp func, Action endFunc)
{
	const Clock& clock = FrameLoop::Current().Time();
	float elapsed = 0;
	for (float fraction = 0; fraction < 1;)
	{
		fraction = Fraction(elapsed, time);
		if (func)
			func(fraction);
		co_await EndOfFrame();
		// Each fraction is passed on both sides of the wait. With a time of 1 and frames of 0.5
		// seconds, func gets 0, 0, 0.5, 0.5, 1, 1, and endFunc follows the last one without
		// another wait.
		if (func)
			func(fraction);
		elapsed += clock.DeltaTime();
	}
	Call(endFunc);
}

Flow<> CoroutineExtention::LoadScene(int sceneIndex, float delay, SceneLoadMode loadMode)
{
	if (delay > 0)
		co_await Seconds(delay);
	// Created behind the delay, so that the priority is high only while the scene loads. It lives
	// in the coroutine's frame and is set back when that goes.
	HighLoadingPriority untilItIsLoaded;
	auto load = Scenes::Current().Load(sceneIndex, loadMode);
	// The routine ends at a progress of 0.9, not 1, so its end is no proof that the load is
	// complete.
	while (load->Progress() < 0.9f)
		co_await NextFrame();
}

Flow<> CoroutineExtention::FlickerCoroutine(std::vector<Ref<Renderer>> meshes, float delayBeforeStart,
	float duration, Action act)
{
	co_await Seconds(delayBeforeStart);
	const Clock& clock = FrameLoop::Current().Time();
	float time = 0;
	// Without meshes there is nothing to blink, and act follows right after the delay.
	while (!meshes.empty() && time < duration)
	{
		const float pace = MathUtilities::Coserp(15, 35, time);
		// The meshes show while the sine is above 0 and are hidden otherwise, so a higher pace
		// makes each blink shorter.
		SetEnabled(meshes, Sin(pace * static_cast<float>(clock.Time())) > 0);
		time += clock.DeltaTime();
		co_await NextFrame();
	}
	// The loop may end while the meshes are hidden, so they are switched on before act runs.
	SetEnabled(meshes, true);
	Call(act);
}

Task<> CoroutineExtention::WaitAndStart(Component& parent, float time, Action act)
{
	return parent.Flows().Start(WaitAndStart(time, std::move(act)));
}

Task<> CoroutineExtention::WaitEndOfFrameAndStart(Component& parent, Action act)
{
	return parent.Flows().Start(WaitForEndOfFrameAndStart(std::move(act)));
}

Task<> CoroutineExtention::StartLerp(Component& parent, float duration, Lerp act, Action finalFunction,
	bool useRealtime)
{
	return parent.Flows().Start(StartLerp(duration, std::move(act), std::move(finalFunction), useRealtime));
}

Task<> CoroutineExtention::LoadScene(Component& parent, int sceneIndex, float delay, SceneLoadMode loadMode)
{
	return parent.Flows().Start(LoadScene(sceneIndex, delay, loadMode));
}

std::unique_ptr<ICoroutineContainer> CoroutineExtention::WaitAndStartInContainer(float time, Action act)
{
	auto container = std::make_unique<CoroutineContainer>();
	// The wait runs on the shared host, not on a component, so it is the container's life that
	// limits it.
	container->Start(WaitAndStart(time, std::move(act)));
	return container;
}

} // namespace rooftop
