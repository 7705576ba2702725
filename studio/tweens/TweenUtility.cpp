#include "studio/tweens/TweenUtility.h"

namespace rooftop {

namespace {

// The first coordinate that isn't 0.
float Distance(const Vector3& way) { return way.x != 0 ? way.x : way.y != 0 ? way.y : way.z; }

} // namespace

Sequence TweenUtility::StartMove(SceneObject& transform, const MoveAnimationConfig& config)
{
	return StartMove(transform, config, config.EndPosition, config.DurationToEndPosition, config.Loop);
}

Sequence TweenUtility::StartPrepareMove(SceneObject& transform, const MoveAnimationConfig& config)
{
	transform.SetLocalPosition(transform.LocalPosition() + config.StartOffset);
	const float partLeft = 1 - Distance(config.StartOffset) / Distance(config.EndPosition);
	return StartMove(transform, config, config.EndPosition - config.StartOffset,
		config.DurationToEndPosition * partLeft, 1);
}

Sequence TweenUtility::StartMove(SceneObject& transform, const MoveAnimationConfig& config,
	const Vector3& way, float seconds, int loop)
{
	Tween out = ObjectTweens::MoveBy(transform, way, seconds);
	Tween back = ObjectTweens::MoveBy(transform, -config.EndPosition, config.DurationToStartPosition);
	Sequence sequence = Create({out.SetEase(config.Ease), back.SetEase(config.Ease)});
	return Start(sequence.Pause(config.EndDelay), config.StartDelay, loop);
}

Sequence TweenUtility::StartLoopScaling(SceneObject& transform, const ScaleAnimationConfig& config,
	const Vector3& baseScale)
{
	Tween out = ObjectTweens::ScaleTo(transform, config.Scale, config.Duration);
	Tween back = ObjectTweens::ScaleTo(transform, baseScale, config.Duration);
	Sequence sequence = Create({out.SetEase(config.Ease), back.SetEase(config.Ease)});
	return Start(sequence.Pause(config.Delay), 0, config.Loop);
}

Sequence TweenUtility::Create(std::initializer_list<Tween> tweens)
{
	Sequence sequence = Sequence::Create();
	for (const Tween& tween : tweens)
		sequence.Append(tween);
	return Start(sequence, 0, 1);
}

Sequence TweenUtility::Start(Sequence sequence, float delay, int loop)
{
	sequence.SetDelay(delay).SetLoops(loop).SetUnscaled();
	return sequence;
}

} // namespace rooftop
