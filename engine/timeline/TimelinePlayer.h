#pragma once

#include "base/events/Event.h"
#include "engine/timeline/TimelineTrack.h"

namespace rooftop {

// Plays a timeline: every frame all its tracks, in order, show the same moment.
class TimelinePlayer : public Component
{
public:
	List<Owned<TimelineTrack>> Tracks = Empty;
	float Speed = 1;

	// Raised when it has reached its end, or was stopped, or its object became inactive while it played.
	Event<> Stopped;

	// Plays from the beginning. While it plays, playing it again changes nothing.
	void Play();
	void Stop();
	bool IsPlaying() const { return _isPlaying; }

	// Seconds since its beginning; 0 while it doesn't play. What is set shows with the next frame, or at once
	// with `Evaluate`. At the end it stops in the next frame.
	double Time() const { return _time; }
	void SetTime(double time) { _time = time; }
	void Evaluate();

	double Duration() const;

	void Animate() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(TimelinePlayer)

private:
	void Reach(double time);

	bool _isPlaying = false;
	double _time = 0;
};

} // namespace rooftop
