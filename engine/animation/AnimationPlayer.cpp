/*
 * Plays clips on an object: each step advances the playback, shows its pose and then tells its
 * events.
 */
#include "engine/animation/AnimationPlayer.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimationPlayer, Component, Clip, Clips, PlaysWhenEnabled)

const std::shared_ptr<const AnimationClip>& AnimationPlayer::GetClip(std::string_view name) const
{
	if (Clip && Clip->Name == name)
		return Clip;
	for (const auto& clip : Clips)
		if (clip->Name == name)
			return clip;
	throw InvalidOperationException(Format("{0} has no clip {1}.", Object().Path(), name));
}

void AnimationPlayer::Play(std::shared_ptr<const AnimationClip> clip)
{
	_playback.Start(std::move(clip));
	// Without a clip, or while the component isn't running, nothing plays.
	_isPlaying = _playback.Clip() && IsRunning();
}

void AnimationPlayer::SetNormalizedTime(double time)
{
	// Falls back on the default clip if none was started.
	if (!_playback.Clip())
		_playback.Start(Clip);
	if (!_playback.Clip())
		throw InvalidOperationException(Format("{0} has no clip to play.", Object().Path()));
	// In a clip of 2 seconds, 0.5 means second 1.
	_playback.SetTime(time * _playback.Clip()->Length);
}

void AnimationPlayer::Sample()
{
	_playback.Show(Object());
	_playback.TellEvents(Object());
}

void AnimationPlayer::Animate()
{
	if (!_isPlaying)
		return;
	_playback.Advance(FrameLoop::Current().Time().DeltaTime());
	Sample();
	// Tested after the sample, so the last pose and its events still come.
	if (_playback.IsAtEnd())
		_isPlaying = false;
}

void AnimationPlayer::WhenEnabled()
{
	if (PlaysWhenEnabled)
		Play();
}

} // namespace rooftop
