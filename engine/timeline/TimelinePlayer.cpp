/*
 * Runs the tracks of a timeline on one shared time. `Play` starts the tracks before it shows them
 * moment 0, and `Animate` moves the time on, scaled by `Speed`, until the longest track ends.
 * `Evaluate` shows the present time through `Show`, while running on goes through `Reach`.
 */
#include "engine/timeline/TimelinePlayer.h"

#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(TimelinePlayer, Component, Tracks, Speed)

double TimelinePlayer::Duration() const
{
	double end = 0;
	for (const Owned<TimelineTrack>& track : Tracks)
		end = std::max(end, track->End());
	return end;
}

void TimelinePlayer::Play()
{
	if (_isPlaying)
		return;
	if (!IsRunning())
		throw InvalidOperationException(Object().Path() + " can't play its timeline while it is inactive.");
	_isPlaying = true;
	for (const Owned<TimelineTrack>& track : Tracks)
		track->Start();
	Reach(0);
}

void TimelinePlayer::Stop()
{
	// Cleared first, so that a `Stop` called from within a track's own `Stop` returns at once and
	// `Stopped` is raised once.
	if (!std::exchange(_isPlaying, false))
		return;
	_time = 0;
	for (const Owned<TimelineTrack>& track : Tracks)
		track->Stop();
	Stopped.Raise();
}

void TimelinePlayer::Evaluate()
{
	for (const Owned<TimelineTrack>& track : Tracks)
		track->Show(_time);
}

void TimelinePlayer::Animate()
{
	if (!_isPlaying)
		return;
	const double end = Duration();
	// Capped so that the tracks see the end itself: from 4.9 of 5 seconds, a step of 0.2 shows 5
	// and then stops.
	Reach(std::min(_time + FrameLoop::Current().Time().DeltaTime() * Speed, end));
	if (_time >= end)
		Stop();
}

void TimelinePlayer::Reach(double time)
{
	_time = time;
	for (const Owned<TimelineTrack>& track : Tracks)
		if (_isPlaying) // what one of them does may stop it
			track->Reach(time);
}

} // namespace rooftop
