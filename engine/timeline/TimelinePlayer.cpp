#include "engine/timeline/TimelinePlayer.h"

#include "engine/timeline/Timelines.h"

#include "base/text/Format.h"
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
	if (!IsRunning())
		throw InvalidOperationException(Format("{0} can't play its timeline while it is inactive.", Object().Path()));
	Stop();
	_isPlaying = true;
	Timelines::Current().Add(*this);
	for (const Owned<TimelineTrack>& track : Tracks)
		track->Start();
	Evaluate();
}

void TimelinePlayer::Stop()
{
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

void TimelinePlayer::Advance(float seconds)
{
	const double end = Duration();
	_time = std::min(_time + seconds * Speed, end);
	Evaluate();
	if (_time >= end)
		Stop();
}

} // namespace rooftop
