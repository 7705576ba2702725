/*
 * Steps a clip by hand with the unscaled frame time, sampling the pose itself in each frame.
 */
#include "ui/effects/AnimationExtensions.h"

#include "base/Errors.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

Flow<> AnimationExtensions::PlayUnscaled(AnimationPlayer& animation, std::function<void()> onComplete)
{
	// Checked here because the overload that plays reads the clip's name and length without a
	// test.
	if (!animation.Clip)
		throw InvalidOperationException(animation.Object().Path() + " has no clip to play.");
	return PlayUnscaled(animation, std::move(onComplete), animation.Clip);
}

Flow<> AnimationExtensions::PlayUnscaled(
	AnimationPlayer& animation, std::string_view clipName, std::function<void()> onComplete)
{
	return PlayUnscaled(animation, std::move(onComplete), animation.GetClip(clipName));
}

Flow<> AnimationExtensions::PlayUnscaled(Ref<AnimationPlayer> animation, std::function<void()> onComplete,
	std::shared_ptr<const AnimationClip> currState)
{
	animation->Play(currState->Name);
	int rounds = 0;
	float progress = 0; // in the current round
	for (bool isPlaying = true; isPlaying;)
	{
		// Capped at the clip's length, so the last pose is hit exactly and the comparison below
		// holds. With a length of 1 and frames of 0.4, progress runs 0.4, 0.8, 1; the surplus 0.2
		// is dropped.
		progress = std::min(progress + FrameLoop::Current().Time().UnscaledDeltaTime(), currState->Length);
		animation->SetNormalizedTime(rounds + progress / currState->Length);
		animation->Sample();
		if (progress == currState->Length)
		{
			++rounds;
			progress = 0;
			isPlaying = currState->IsLooping;
		}
		co_await NextFrame();
	}
	if (onComplete)
		onComplete();
}

void AnimationExtensions::StopAtStart(AnimationPlayer& animation)
{
	// Sampling has to come between `Rewind` and `Stop`, while the clip still plays, to put its
	// first pose on the object.
	animation.Play();
	animation.Rewind();
	animation.Sample();
	animation.Stop();
}

} // namespace rooftop
