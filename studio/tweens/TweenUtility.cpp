/*
 * Builds tweens for single properties, lines them up in sequences and gives these their delay,
 * loop count and unscaled time. Most of the public functions append a way out, a way back and a
 * pause from the config, and some first put the object into its start state. The sequence is
 * configured last, in one shared helper, and then goes to the caller.
 */
#include "studio/tweens/TweenUtility.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Graphic.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"

namespace rooftop {

namespace {

// The first coordinate that isn't 0.
float Distance(const Vector3& way) { return way.x != 0 ? way.x : way.y != 0 ? way.y : way.z; }

Tween TintTo(Graphic& image, const Color& color, float seconds)
{
	auto set = [](Graphic& image, const Color& color) { image.Color = color; };
	return Tween::To(image, &Graphic::Color, set, color, seconds);
}

// Unscaled time lets the animation run on at time scale 0. For a sequence that came from Create,
// the delay and loop count given here replace the 0 and 1 set there.
Sequence Start(Sequence sequence, float delay, int loop)
{
	sequence.SetDelay(delay).SetLoops(loop).SetUnscaled();
	return sequence;
}

// The way out is a parameter because a prepared move has just a part of it left. The way back is
// the whole end position in both cases, so the object ends where it stood before any offset.
Sequence Move(SceneObject& transform, const MoveAnimationConfig& config, const Vector3& way, float seconds,
	int loop)
{
	Tween out = ObjectTweens::MoveBy(transform, way, seconds);
	Tween back = ObjectTweens::MoveBy(transform, -config.EndPosition, config.DurationToStartPosition);
	Sequence sequence = TweenUtility::Create({out.SetEase(config.Ease), back.SetEase(config.Ease)});
	return Start(sequence.Pause(config.EndDelay), config.StartDelay, loop);
}

// Expects the start value to be set already. With a fade of 1 second and both inner delays at 0.5,
// a loop takes 3 seconds.
template<class Thing>
Sequence Fade(Thing& thing, const FadeAnimationConfig& config)
{
	Sequence sequence = Sequence::Create();
	sequence.Append(TweenUtility::FadeTo(thing, config.EndFadeValue, config.FadeDuration).SetEase(config.Ease));
	sequence.Pause(config.MiddleDelay);
	sequence.Append(TweenUtility::FadeTo(thing, config.StartFadeValue, config.FadeDuration).SetEase(config.Ease));
	sequence.Pause(config.EndDelay);
	return Start(sequence, config.FadeDelay, config.Loop);
}

} // namespace

Tween TweenUtility::FadeTo(CanvasGroup& group, float opacity, float seconds)
{
	auto set = [](CanvasGroup& group, float opacity) { group.Opacity = opacity; };
	return Tween::To(group, &CanvasGroup::Opacity, set, opacity, seconds);
}

Tween TweenUtility::FadeTo(Graphic& image, float alpha, float seconds)
{
	// Reads and writes the alpha alone, so a tint of the same image can change beside it.
	auto get = [](const Graphic& image) { return image.Color.a; };
	return Tween::To(image, get, &Graphic::SetAlpha, alpha, seconds);
}

Sequence TweenUtility::StartMove(SceneObject& transform, const MoveAnimationConfig& config)
{
	return Move(transform, config, config.EndPosition, config.DurationToEndPosition, config.Loop);
}

Sequence TweenUtility::StartPrepareMove(SceneObject& transform, const MoveAnimationConfig& config)
{
	transform.SetLocalPosition(transform.LocalPosition() + config.StartOffset);
	// Shortens the time by the part already covered, to keep the pace: with an end of (0, 200, 0)
	// and an offset of (0, 50, 0), 0.75 is left, and 2 seconds become 1.5. This needs an end
	// position other than zero and an offset along the same line.
	const float partLeft = 1 - Distance(config.StartOffset) / Distance(config.EndPosition);
	const Vector3 wayLeft = config.EndPosition - config.StartOffset;
	return Move(transform, config, wayLeft, config.DurationToEndPosition * partLeft, 1);
}

Sequence TweenUtility::StartFade(CanvasGroup& canvasGroup, const FadeAnimationConfig& config)
{
	// Set at once and not by a tween, so that the start value already shows during the delay.
	canvasGroup.Opacity = config.StartFadeValue;
	return Fade(canvasGroup, config);
}

Sequence TweenUtility::StartFade(Graphic& image, const FadeAnimationConfig& config)
{
	image.SetAlpha(config.StartFadeValue);
	return Fade(image, config);
}

Sequence TweenUtility::StartLoopScaling(SceneObject& transform, const ScaleAnimationConfig& config,
	const Vector3& baseScale)
{
	// No scale is set beforehand, so the first way out begins at whatever scale the object has;
	// the base scale is first reached on the way back.
	Tween out = ObjectTweens::ScaleTo(transform, config.Scale, config.Duration);
	Tween back = ObjectTweens::ScaleTo(transform, baseScale, config.Duration);
	Sequence sequence = Create({out.SetEase(config.Ease), back.SetEase(config.Ease)});
	return Start(sequence.Pause(config.Delay), 0, config.Loop);
}

Sequence TweenUtility::StartLoopScalingAndFading(SceneObject& transform, Graphic& image,
	const ScaleAndFadeAnimationConfig& config)
{
	transform.SetLocalScale(config.StartScale);
	image.SetAlpha(config.StartFadeValue);
	Tween grow = ObjectTweens::ScaleTo(transform, config.EndScale, config.ScaleDuration);
	Tween fade = FadeTo(image, config.EndFadeValue, config.FadeDuration);
	Sequence sequence = Sequence::Create();
	// Join lets the fade run beside the scaling instead of after it, held back by its own delay.
	sequence.Append(grow.SetEase(config.Ease)).Join(fade.SetEase(config.Ease).SetDelay(config.FadeDelay));
	// Two steps of no length put scale and alpha back before the pause, so the object waits in its
	// start state and the next loop begins without a jump.
	sequence.Append(ObjectTweens::ScaleTo(transform, config.StartScale, 0));
	sequence.Append(FadeTo(image, config.StartFadeValue, 0));
	return Start(sequence.Pause(config.EndDelay), config.StartDelay, config.Loop);
}

Sequence TweenUtility::StartScalingAndChangeColor(SceneObject& transform, Graphic& image,
	const ScaleAndChangeColorAnimationConfig& config)
{
	transform.SetLocalScale(config.StartScale);
	image.Color = config.StartColor;
	Sequence sequence = Sequence::Create();
	// Each Append opens a new step and the Join behind it shares that step, so colour and scale go
	// out together and then come back together. The order of these four calls matters.
	sequence.Append(TintTo(image, config.EndColor, config.Duration));
	sequence.Join(ObjectTweens::ScaleTo(transform, config.EndScale, config.Duration));
	sequence.Append(TintTo(image, config.StartColor, config.Duration));
	sequence.Join(ObjectTweens::ScaleTo(transform, config.StartScale, config.Duration));
	sequence.SetEase(config.Ease); // for the whole sequence; its steps keep their own
	return Start(sequence, config.Delay, config.Loop);
}

Sequence TweenUtility::StartColorChanging(Graphic& image, const ChangeColorAnimationConfig& config)
{
	// The start colour isn't applied first: the first loop sets out from the image's present
	// colour, later ones from the start colour.
	Sequence sequence = Create({TintTo(image, config.EndColor, config.Duration).SetEase(config.Ease),
		TintTo(image, config.StartColor, config.Duration).SetEase(config.Ease)});
	return Start(sequence.Pause(config.Delay), 0, config.Loop);
}

Sequence TweenUtility::Create(std::initializer_list<Tween> tweens)
{
	Sequence sequence = Sequence::Create();
	// Append places each tween behind the one before, so the order of the list is the order of
	// play.
	for (const Tween& tween : tweens)
		sequence.Append(tween);
	return Start(sequence, 0, 1);
}

} // namespace rooftop
