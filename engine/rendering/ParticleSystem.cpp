/*
 * Keeps no more of a playing system than whether it was started and when. Play and Stop pass this
 * on to the object and everything below it, and IsPlaying works out the rest from the frame loop's
 * time, so nothing needs an update in between.
 */
#include "engine/rendering/ParticleSystem.h"

#include "engine/frame/FrameLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(Between<float>, Min, Max)
DESCRIBE(Between<Vector3>, Min, Max)
DESCRIBE(Between<Color>, Min, Max)
DESCRIBE_DERIVED(ParticleSystem, Component, Duration, IsLooping, PlaysWhenEnabled, Lifetime, Speed, Size,
	StartColor, Emission, Shape)

namespace {

template<class Act>
void ForEachSystem(const SceneObject& object, Act act)
{
	if (auto* system = object.Find<ParticleSystem>())
		act(*system);
	for (SceneObject& child : object.Children())
		ForEachSystem(child, act);
}

} // namespace

void ParticleSystem::Play()
{
	ForEachSystem(Object(), [](ParticleSystem& system) {
		// A system below that isn't running stays stopped, even though its parent plays.
		system._isStarted = system.IsRunning();
		system._startTime = FrameLoop::Current().Time().Time();
	});
}

void ParticleSystem::Stop()
{
	ForEachSystem(Object(), [](ParticleSystem& system) { system._isStarted = false; });
}

bool ParticleSystem::IsPlaying() const
{
	// Started at 10 with a Duration of 5, it plays while the time is below 15; a looping one goes
	// on until it is stopped.
	return _isStarted && (IsLooping || FrameLoop::Current().Time().Time() < _startTime + Duration);
}

void ParticleSystem::WhenEnabled()
{
	// This also restarts the systems below that are already playing.
	if (PlaysWhenEnabled)
		Play();
}

} // namespace rooftop
