#include "engine/canvas/VideoPlayer.h"

#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(VideoPlayer, Component, Clip, IsLooping, PlaysWhenEnabled, TellsFrames)

void VideoPlayer::Prepare()
{
	TakeClip();
	_isPreparing = _clip != nullptr;
}

void VideoPlayer::Play()
{
	TakeClip();
	_isPlaying = _clip != nullptr;
	_isPreparing |= _isPlaying && !_isPrepared;
}

void VideoPlayer::StepForward()
{
	TakeClip();
	_isStepping = _clip != nullptr;
	_isPreparing |= _isStepping && !_isPrepared;
}

void VideoPlayer::Stop()
{
	_isPreparing = _isPrepared = _isPlaying = _isStepping = false;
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

void VideoPlayer::WhenEnabled()
{
	if (PlaysWhenEnabled)
		Play();
}

void VideoPlayer::Update()
{
	TakeClip();
	if (std::exchange(_isPreparing, false))
	{
		_isPrepared = true;
		OnPrepared.Raise();
	}
	else if (_isPrepared && _isPlaying)
		Advance(FrameLoop::Current().Time().UnscaledDeltaTime());
	else if (_isPrepared && std::exchange(_isStepping, false))
		Advance(_frame < 0 ? 0 : 1 / _clip->FramesPerSecond);
}

void VideoPlayer::Advance(double seconds)
{
	_time += seconds;
	bool hasEnded = _time >= _clip->Length;
	if (hasEnded)
	{
		_time = IsLooping ? std::fmod(_time, _clip->Length) : 0;
		_isPlaying &= IsLooping;
	}
	int frame = static_cast<int>(_time * _clip->FramesPerSecond);
	if (std::exchange(_frame, frame) != frame && TellsFrames)
		OnFrameReady.Raise(frame);
	if (hasEnded)
		OnLoopPoint.Raise();
}

} // namespace rooftop
