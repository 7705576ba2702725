/*
 * Tells whether a sound is playing by comparing the unscaled clock with an end time that is worked
 * out once, at the start.
 */
#include "engine/audio/AudioSource.h"

#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(AudioSource, Component, Clip, Output, PlaysWhenEnabled, IsLooping, Volume, Pitch,
	SpatialBlend, DopplerLevel, Spread, MinDistance, MaxDistance)

void AudioSource::Play(float delay)
{
	_isStarted = Clip && IsRunning();
	// A 6 second clip at pitch -2 ends after 3; a later pitch change doesn't move this.
	if (_isStarted)
		_endTime = FrameLoop::Current().Time().UnscaledTime() + delay + Clip->Length / std::abs(Pitch);
}

bool AudioSource::IsPlaying() const
{
	return _isStarted && (IsLooping || FrameLoop::Current().Time().UnscaledTime() < _endTime);
}

void AudioSource::WhenEnabled()
{
	if (PlaysWhenEnabled)
		Play();
}

} // namespace rooftop
