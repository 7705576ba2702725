/*
 * Plays the animation that draws the eye to a button, in two parts. `SetPunchAnimation` puts
 * everything back to rest and may then start the first animation, which swaps the white icon for
 * the coloured one. When that completes, four loops take over: sparkle, glow, turn and swell. The
 * sequences are kept as members so that `Reset` can kill them whichever part is running.
 */
#include "ui/battle/ProgressionButtonAnimation.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressionButtonAnimation, ViewPart, SparkleTransform, SparkleConfig, IconGlowTransform,
	IconGlowCanvasGroup, GlowFadeConfig, IconWhiteCanvasGroup, IconColorTransform, IconColorCanvasGroup, AnimationEase)

namespace {

constexpr float StepTime = 0.5f; // of the first animation

Tween FadeTo(CanvasGroup& group, float opacity, float seconds = StepTime)
{
	return TweenUtility::FadeTo(group, opacity, seconds);
}

Tween ScaleTo(SceneObject& object, float scale, float seconds = StepTime)
{
	return ObjectTweens::ScaleTo(object, Vector3::One * scale, seconds);
}

} // namespace

// Must run before the first `Reset`, which puts the sparkle back to the position read here.
void ProgressionButtonAnimation::WhenCreated()
{
	_startSparklePosition = SparkleTransform->Find<Rectangle>()->Position();
}

void ProgressionButtonAnimation::SetPunchAnimation(bool isPlayed)
{
	// Begins only from rest: three calls with true in a row start, stop and start it again. The
	// old state is read before `_isPlaying` is overwritten.
	const bool begins = isPlayed && !_isPlaying;
	Reset();
	_isPlaying = begins;
	if (begins)
		StartFirstAnimation();
}

void ProgressionButtonAnimation::StartFirstAnimation()
{
	SceneObject& glow = *IconGlowTransform;
	SceneObject& icon = *IconColorTransform;
	glow.SetSiblingIndex(glow.Parent()->ChildCount() - 1);
	// Each `Append` opens a step and each `Join` runs along with it, so the two steps of 0.5 s
	// take 1 s in all. The glow swells in both but fades out in the second, while the icon returns
	// to its normal size.
	_firstAnimation = Sequence::Create();
	_firstAnimation.Append(ScaleTo(glow, 1.45f)).Join(FadeTo(*IconGlowCanvasGroup, 1));
	_firstAnimation.Join(ScaleTo(icon, 1.25f)).Join(FadeTo(*IconColorCanvasGroup, 1));
	_firstAnimation.Join(FadeTo(*IconWhiteCanvasGroup, 0));
	_firstAnimation.Append(ScaleTo(glow, 1.75f)).Join(FadeTo(*IconGlowCanvasGroup, 0)).Join(ScaleTo(icon, 1));
	_firstAnimation.SetTarget(*this).OnComplete([this] { StartLoopAnimation(); });
}

void ProgressionButtonAnimation::StartLoopAnimation()
{
	constexpr float Pause = 2;
	// Bound by reference, so the sequences stored here are the ones that `Reset` kills.
	auto& [sparkle, glow, turn, swell] = _loopAnimations;
	// The first animation left the glow last among its siblings and at scale 1.75.
	IconGlowTransform->SetSiblingIndex(0);
	IconGlowTransform->SetLocalScale(Vector3::One);
	sparkle = TweenUtility::StartMove(*SparkleTransform, SparkleConfig);

	const FadeAnimationConfig& fade = GlowFadeConfig;
	glow = Sequence::Create();
	glow.Append(FadeTo(*IconGlowCanvasGroup, fade.EndFadeValue, fade.FadeDuration)).Pause(fade.MiddleDelay);
	glow.Append(FadeTo(*IconGlowCanvasGroup, fade.StartFadeValue, fade.FadeDuration)).Pause(fade.EndDelay);
	glow.SetEase(AnimationEase).SetLoops(fade.Loop);

	turn = Sequence::Create();
	turn.Pause(Pause);
	// Six turns of 0.1 s take 0.6 s, as long as the two swells of 0.3 s below. With the same pause
	// both loops last 2.6 s and stay in step. The last turn ends upright, where the next round
	// begins.
	for (float degrees : {-15, 0, 20, 0, -15, 0})
		turn.Append(ObjectTweens::TurnTo(*IconColorTransform, Quaternion::FromEuler({0, 0, degrees}), 0.1f));
	turn.SetEase(AnimationEase).SetLoops(-1);

	swell = Sequence::Create();
	swell.Pause(Pause).Append(ScaleTo(*IconColorTransform, 1.25f, 0.3f)).Append(ScaleTo(*IconColorTransform, 1, 0.3f));
	swell.SetEase(AnimationEase).SetLoops(-1);
}

void ProgressionButtonAnimation::Reset()
{
	// The tweens die first, or they could write over the values set below.
	_firstAnimation.Kill();
	for (const Sequence& animation : _loopAnimations)
		animation.Kill();
	SparkleTransform->Find<Rectangle>()->SetPosition(_startSparklePosition);
	IconGlowCanvasGroup->Opacity = 0;
	IconWhiteCanvasGroup->Opacity = 1;
	IconColorCanvasGroup->Opacity = 0;
}

} // namespace rooftop
