#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"

namespace rooftop {

// Starts the animations that windows share. They go on while the game is paused; the caller keeps the answer
// and kills it when the view is disabled. What fades has `Alpha()` and `SetAlpha(float)`, what changes its
// colour has `Color()` and `SetColor(Color)`.
class TweenUtility
{
public:
	// There and back.
	static Sequence StartMove(SceneObject& transform, const MoveAnimationConfig& config);

	// Enters from an offset on its way, and plays the move once.
	static Sequence StartPrepareMove(SceneObject& transform, const MoveAnimationConfig& config);

	// In and out.
	template<class Thing>
	static Sequence StartFade(Thing& thing, const FadeAnimationConfig& config);

	static Sequence StartLoopScaling(SceneObject& transform, const ScaleAnimationConfig& config,
		const Vector3& baseScale);

	// Grows and fades, then begins anew at once.
	template<class Image>
	static Sequence StartLoopScalingAndFading(SceneObject& transform, Image& image,
		const ScaleAndFadeAnimationConfig& config);

	template<class Image>
	static Sequence StartScalingAndChangeColor(SceneObject& transform, Image& image,
		const ScaleAndChangeColorAnimationConfig& config);

	template<class Image>
	static Sequence StartColorChanging(Image& image, const ChangeColorAnimationConfig& config);

	// Plays the tweens one after another.
	static Sequence Create(std::initializer_list<Tween> tweens);

private:
	static Sequence StartMove(SceneObject& transform, const MoveAnimationConfig& config, const Vector3& way,
		float seconds, int loop);
	static Sequence Start(Sequence sequence, float delay, int loop);

	template<class Thing>
	static Tween Fade(Thing& thing, float alpha, float seconds)
	{
		return Tween::To(thing, &Thing::Alpha, &Thing::SetAlpha, alpha, seconds);
	}

	template<class Image>
	static Tween Tint(Image& image, const Color& color, float seconds)
	{
		return Tween::To(image, &Image::Color, &Image::SetColor, color, seconds);
	}
};

template<class Thing>
Sequence TweenUtility::StartFade(Thing& thing, const FadeAnimationConfig& config)
{
	thing.SetAlpha(config.StartFadeValue);
	Sequence sequence = Sequence::Create();
	sequence.Append(Fade(thing, config.EndFadeValue, config.FadeDuration).SetEase(config.Ease));
	sequence.Pause(config.MiddleDelay);
	sequence.Append(Fade(thing, config.StartFadeValue, config.FadeDuration).SetEase(config.Ease));
	sequence.Pause(config.EndDelay);
	return Start(sequence, config.FadeDelay, config.Loop);
}

template<class Image>
Sequence TweenUtility::StartLoopScalingAndFading(SceneObject& transform, Image& image,
	const ScaleAndFadeAnimationConfig& config)
{
	transform.SetLocalScale(config.StartScale);
	image.SetAlpha(config.StartFadeValue);
	Tween fade = Fade(image, config.EndFadeValue, config.FadeDuration);
	fade.SetEase(config.Ease).SetDelay(config.FadeDelay);
	Sequence sequence = Sequence::Create();
	Tween grow = ObjectTweens::ScaleTo(transform, config.EndScale, config.ScaleDuration);
	sequence.Append(grow.SetEase(config.Ease)).Join(fade);
	sequence.Append(ObjectTweens::ScaleTo(transform, config.StartScale, 0));
	sequence.Append(Fade(image, config.StartFadeValue, 0));
	sequence.Pause(config.EndDelay);
	return Start(sequence, config.StartDelay, config.Loop);
}

template<class Image>
Sequence TweenUtility::StartScalingAndChangeColor(SceneObject& transform, Image& image,
	const ScaleAndChangeColorAnimationConfig& config)
{
	transform.SetLocalScale(config.StartScale);
	image.SetColor(config.StartColor);
	Sequence sequence = Sequence::Create();
	sequence.Append(Tint(image, config.EndColor, config.Duration));
	sequence.Join(ObjectTweens::ScaleTo(transform, config.EndScale, config.Duration));
	sequence.Append(Tint(image, config.StartColor, config.Duration));
	sequence.Join(ObjectTweens::ScaleTo(transform, config.StartScale, config.Duration));
	sequence.SetEase(config.Ease); // of the whole; the steps keep theirs
	return Start(sequence, config.Delay, config.Loop);
}

template<class Image>
Sequence TweenUtility::StartColorChanging(Image& image, const ChangeColorAnimationConfig& config)
{
	Sequence sequence = Create({Tint(image, config.EndColor, config.Duration).SetEase(config.Ease),
		Tint(image, config.StartColor, config.Duration).SetEase(config.Ease)});
	return Start(sequence.Pause(config.Delay), 0, config.Loop);
}

} // namespace rooftop
