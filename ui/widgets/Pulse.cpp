/*
 * Repeats a swell and return of the object's scale until stopped.
 */
#include "ui/widgets/Pulse.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"

namespace rooftop {

DESCRIBE_DERIVED(Pulse, Component, Scale, Duration, Pause, PlaysWhenEnabled)

void Pulse::WhenEnabled()
{
	if (PlaysWhenEnabled)
		Play();
}

void Pulse::Play()
{
	// Killing the old sequence first puts the scale back to one, so a restart doesn't begin half
	// swollen.
	Stop();
	_sequence = Sequence::Create();
	_sequence.Append(ObjectTweens::ScaleTo(Object(), Vector3::One * Scale, Duration));
	_sequence.Append(ObjectTweens::ScaleTo(Object(), Vector3::One, Duration)).Pause(Pause);
	_sequence.SetLoops(-1).SetUnscaled().OnKill([this] { Object().SetLocalScale(Vector3::One); });
}

} // namespace rooftop
