#pragma once

#include "base/events/Event.h"
#include "engine/canvas/VideoClip.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Plays a film on real time, whatever the game's time does. What it is told while its object is inactive
// waits until that is shown.
class VideoPlayer : public Component
{
public:
	std::shared_ptr<const VideoClip> Clip; // another one doesn't play by itself
	bool IsLooping = false;

	// Goes on from where the clip stands. A new clip takes a frame to get ready.
	void Play();

	// The next time the clip begins from its start.
	void Stop();
	bool IsPlaying() const { return _isPlaying && _clip == Clip; }

	// The picture of the clip that is seen; -1 before the first one.
	int Frame() const { return _frame; }

	// The clip has come to its end, whether it begins anew or not. Another one can follow at once.
	Event<> OnLoopPoint;

	void Update() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(VideoPlayer)

private:
	void TakeClip();
	void Advance(double seconds);

	std::shared_ptr<const VideoClip> _clip; // the clip that the following belongs to
	bool _isReady = false;
	bool _isPlaying = false;
	double _time = 0;
	int _frame = -1;
};

} // namespace rooftop
