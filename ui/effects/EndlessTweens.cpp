/*
 * Runs one tween sequence per component for as long as it is enabled. The base class calls `Start`
 * on enabling, keeps the result in `_sequence` and kills it on disabling. Subclasses only choose
 * the motion, and those that move the object also remember where it stood.
 */
#include "ui/effects/EndlessTweens.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(EndlessTween, Component)
DESCRIBE_DERIVED(FadeImageView, EndlessTween, AnimationConfig)
DESCRIBE_DERIVED(MoveView, EndlessTween, Config)
DESCRIBE_DERIVED(MoveWithPrepareView, MoveView)
DESCRIBE_DERIVED(PulseAndFadeView, EndlessTween, AnimationConfig)
DESCRIBE_DERIVED(PulseView, EndlessTween, ScaleAnimationConfig, BaseScale)

void EndlessTween::WhenEnabled()
{
	// A sequence that still runs is kept, so that two never move the same object.
	if (!_sequence.IsActive())
		_sequence = Start();
}

Sequence FadeImageView::Start() { return TweenUtility::StartFade(*Object().Find<Image>(), AnimationConfig); }

Sequence MoveView::Start()
{
	_startPosition = Object().LocalPosition();
	return TweenUtility::StartMove(Object(), Config);
}

void MoveView::WhenDisabled()
{
	// Without this the next `Start` would take a point halfway along as the new origin.
	Object().SetLocalPosition(_startPosition);
	EndlessTween::WhenDisabled();
}

Sequence MoveWithPrepareView::Start()
{
	_startPosition = Object().LocalPosition();
	Sequence way = TweenUtility::StartPrepareMove(Object(), Config);
	// The loop replaces the finished approach in `_sequence`, so that disabling kills whichever of
	// the two is running.
	way.SetTarget(*this).OnComplete([this] { _sequence = TweenUtility::StartMove(Object(), Config); });
	return way;
}

Sequence PulseAndFadeView::Start()
{
	return TweenUtility::StartLoopScalingAndFading(Object(), *Object().Find<Image>(), AnimationConfig);
}

Sequence PulseView::Start()
{
	Object().SetLocalScale(BaseScale);
	return TweenUtility::StartLoopScaling(Object(), ScaleAnimationConfig, BaseScale);
}

} // namespace rooftop
