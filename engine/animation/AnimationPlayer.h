#pragma once

#include "engine/animation/ClipPlayback.h"

namespace rooftop {

// Plays single clips on its object, without any rules of its own.
class AnimationPlayer : public Component
{
public:
	std::shared_ptr<const AnimationClip> Clip;                 // plays by default; may be changed
	List<std::shared_ptr<const AnimationClip>> Clips = Empty;  // others that can be played by their names
	bool PlaysWhenEnabled = false;

	// One of its clips by its name; an unknown name is an error.
	const std::shared_ptr<const AnimationClip>& GetClip(std::string_view name) const;

	// Plays a clip from its beginning.
	void Play() { Play(Clip); }
	void Play(std::string_view name) { Play(GetClip(name)); }

	// The object stays as the clip has left it.
	void Stop() { _isPlaying = false; }
	bool IsPlaying() const { return _isPlaying; }

	// Where in its clip it is, from 0 to 1. Whoever sets it in every frame plays the clip at his own pace; in
	// a looping one he goes on above 1, since going back skips events.
	void SetNormalizedTime(double time);
	void Rewind() { SetNormalizedTime(0); }

	// Shows the clip's current moment at once and calls the events that it has reached.
	void Sample();

	void Animate() override;
	void WhenEnabled() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(AnimationPlayer)

private:
	void Play(std::shared_ptr<const AnimationClip> clip);

	ClipPlayback _playback;
	bool _isPlaying = false;
};

} // namespace rooftop
