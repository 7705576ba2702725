/*
 * Poses the target from the last clip in list order that has begun, with one playback that `Show`
 * and `Reach` share through `Move`.
 */
#include "engine/timeline/AnimationTrack.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimationTrackClip, TimelineClip, Clip)
DESCRIBE_DERIVED(AnimationTrack, TimelineTrack, Target, Clips)

void AnimationTrack::Move(const AnimationTrackClip& clip, double time)
{
	// The playback starts afresh just when the clip changes; otherwise it would begin anew at
	// every step.
	if (std::exchange(_shown, &clip) != &clip)
		_playback.Start(clip.Clip);
	_playback.SetTime(std::min(time - clip.Start, clip.Duration));
	_playback.Show(Target->Object());
}

void AnimationTrack::Show(double time)
{
	const AnimationTrackClip* last = nullptr;
	for (const AnimationTrackClip& clip : Clips)
		if (clip.Start <= time)
			last = &clip;
	if (!Target || !last)
		return;
	Move(*last, time);
	_playback.SkipEvents();
}

// Clips that have ended since the last call still call the rest of their events.
void AnimationTrack::Reach(double time)
{
	// Clips before `_shown` are done. Passing through the later ones in turn lets a clip that a
	// long frame skipped tell its events too.
	for (const AnimationTrackClip& clip : Clips)
		if (Target && clip.Start <= time && (!_shown || &clip >= _shown))
		{
			Move(clip, time);
			_playback.TellEvents(Target->Object());
		}
}

} // namespace rooftop
