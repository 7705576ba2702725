#pragma once

#include "engine/flow/Task.h"
#include "engine/scene/SceneLoad.h"
#include "studio/routines/CoroutineSequence.h"
#include "studio/routines/ICoroutineContainer.h"

#include <functional>
#include <memory>
#include <vector>

namespace rooftop {

class Renderer;

// Routines that the whole game runs again and again. An empty action is skipped. Those that take a component
// run on it at once and end when it is disabled.
class CoroutineExtention
{
public:
	using Action = std::function<void()>;
	using Lerp = std::function<void(float fraction)>;

	static Flow<> WaitAndStart(float time, Action act);
	static Flow<> WaitForRealTimeAndStart(float time, Action action);
	static Flow<> WaitForFramesAndStart(int frames, Action act);
	static Flow<> WaitForEndOfFrameAndStart(Action act);

	// Counts frames of the tasks, which come before the routines.
	static Flow<> WaitForTimerFrameAndStart(int frames, Action act);

	// Passes the fraction of the time that is over: 0 at once, then one value a frame, 1 exactly once.
	// `endFunc` follows a frame later.
	static Flow<> StartLerp(float time, Lerp func, Action endFunc = {}, bool useRealtime = false);

	// Like `StartLerp`, but at the end of frames, each of which passes the fraction of the frame before once more.
	static Flow<> EndOfFrameLerp(float time, Lerp func, Action endFunc = {});

	// Loads a scene, told by its place in the engine's settings, as fast as it can. It becomes active by itself.
	static Flow<> LoadScene(int sceneIndex, float delay, SceneLoadMode loadMode);

	// Makes the meshes blink for so many seconds, faster and faster, and leaves all of them switched on.
	static Flow<> FlickerCoroutine(std::vector<Ref<Renderer>> meshes, float delayBeforeStart, float duration,
		Action act = {});

	static Task<> WaitAndStart(Component& parent, float time, Action act);
	static Task<> WaitEndOfFrameAndStart(Component& parent, Action act);
	static Task<> StartLerp(Component& parent, float duration, Lerp act, Action finalFunction = {},
		bool useRealtime = false);
	static Task<> LoadScene(Component& parent, int sceneIndex, float delay, SceneLoadMode loadMode);

	// Whoever keeps the container can stop the wait. The action is never called once the container is gone.
	[[nodiscard]] static std::unique_ptr<ICoroutineContainer> WaitAndStartInContainer(float time, Action act);

	static CoroutineSequence SequenceCoroutine(Component& behaviour) { return CoroutineSequence(behaviour); }
};

} // namespace rooftop
