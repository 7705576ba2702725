/*
 * Moves a film's position by unscaled frame time and derives the picture from it; every update
 * first drops the state of a replaced clip.
 */
#include "engine/canvas/VideoPlayer.h"

#include "engine/frame/FrameLoop.h"

#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(VideoPlayer, Component, Clip, IsLooping)

void VideoPlayer::Play()
{
	TakeClip();
	_isPlaying = _clip != nullptr;
}

void VideoPlayer::Stop()
{
	_isReady = _isPlaying = false;
	_time = 0;
	_frame = -1;
}

void VideoPlayer::TakeClip()
{
	if (_clip == Clip)
		return;
	Stop();
	_clip = Clip;
}

void VideoPlayer::Update()
{
	TakeClip();
	// The first update after a stop only sets `_isReady`, and time counts from the next.
	if (_isPlaying && std::exchange(_isReady, true))
		Advance(FrameLoop::Current().Time().UnscaledDeltaTime());
}

void VideoPlayer::Advance(double seconds)
{
	_time += seconds;
	bool hasEnded = _time >= _clip->Length;
	if (hasEnded)
	{
		// For example, 2.5 s in a looping 2 s clip becomes 0.5 s.
		_time = IsLooping ? std::fmod(_time, _clip->Length) : 0;
		_isPlaying &= IsLooping;
	}
	_frame = static_cast<int>(_time * _clip->FramesPerSecond);
	if (hasEnded)
		OnLoopPoint.Raise();
}

} // namespace rooftop
