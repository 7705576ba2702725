#include "engine/timeline/AnimationTrack.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimationTrackClip, TimelineClip, Clip)
DESCRIBE_DERIVED(AnimationTrack, TimelineTrack, Target, Clips)

void AnimationTrack::Move(double time)
{
	const AnimationTrackClip* last = nullptr;
	for (const AnimationTrackClip& clip : Clips)
		if (clip.Start <= time)
			last = &clip;
	if (!last)
		return;
	if (std::exchange(_shown, last) != last)
		_playback.Start(last->Clip);
	_playback.SetTime(std::min(time - last->Start, last->Duration));
	_playback.Show(Target->Object());
}

void AnimationTrack::Show(double time)
{
	if (!Target)
		return;
	Move(time);
	_playback.SkipEvents();
}

void AnimationTrack::Reach(double time)
{
	if (!Target)
		return;
	Move(time);
	_playback.TellEvents(Target->Object());
}

} // namespace rooftop
