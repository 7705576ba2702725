#pragma once

#include "engine/animation/Animator.h"
#include "engine/timeline/TimelineTrack.h"

namespace rooftop {

struct AnimationTrackClip : TimelineClip
{
	std::shared_ptr<const AnimationClip> Clip;

	DESCRIBED(AnimationTrackClip)
};

// Plays clips on an animator's object. The last one that has begun holds its pose.
class AnimationTrack : public TrackOf<Animator, AnimationTrackClip>
{
public:
	void Start() override { _shown = nullptr; }
	void Show(double time) override;
	void Reach(double time) override;

	DESCRIBED(AnimationTrack)

private:
	void Move(const AnimationTrackClip& clip, double time);

	const AnimationTrackClip* _shown = nullptr;
	ClipPlayback _playback;
};

} // namespace rooftop
