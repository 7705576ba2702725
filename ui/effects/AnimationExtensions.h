#pragma once

#include "engine/animation/AnimationPlayer.h"
#include "engine/flow/Flow.h"

#include <functional>

namespace rooftop {

class AnimationExtensions
{
public:
	// Plays clips on real time, so that they move while the game is paused. In the frame after the clip's end the
	// flow calls back and ends; that of a looping clip never does.
	static Flow<> PlayUnscaled(AnimationPlayer& animation, std::function<void()> onComplete = {});
	static Flow<> PlayUnscaled(
		AnimationPlayer& animation, std::string_view clipName, std::function<void()> onComplete = {});
	static Flow<> PlayUnscaled(Ref<AnimationPlayer> animation, std::function<void()> onComplete,
		std::shared_ptr<const AnimationClip> currState);

	// The object then stands still where its clip begins.
	static void StopAtStart(AnimationPlayer& animation);
};

} // namespace rooftop
