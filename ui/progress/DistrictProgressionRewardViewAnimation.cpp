/*
 * Moves a shine across the reward cell, either once with a fade of its background or as set by the
 * loop's config. Both ways begin by killing their own earlier run and putting the shine back where
 * it stood at creation, so a replay doesn't start from the middle of a move. Disabling the cell
 * kills both.
 */
#include "ui/progress/DistrictProgressionRewardViewAnimation.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionRewardViewAnimation, ViewPart, BlinkRectTransform, BlinkBgCanvasGroup, FadeConfig,
	StartConfig, LoopConfig)

void DistrictProgressionRewardViewAnimation::WhenCreated()
{
	// Taken before any tween moves the shine; read later, it could be a point on the way.
	_blinkPosition = BlinkRectTransform->Find<Rectangle>()->Position();
}

void DistrictProgressionRewardViewAnimation::PlayStartAnimation()
{
	_startSequence.Kill();
	BlinkRectTransform->Find<Rectangle>()->SetPosition(_blinkPosition);
	BlinkBgCanvasGroup->Opacity = 0;
	_startSequence = Sequence::Create();
	_startSequence.Append(TweenUtility::StartMove(*BlinkRectTransform, StartConfig));
	// Join runs the fade alongside the move, not after it.
	_startSequence.Join(TweenUtility::StartFade(*BlinkBgCanvasGroup, FadeConfig)).SetUnscaled();
}

void DistrictProgressionRewardViewAnimation::PlayLoopAnimation()
{
	_loopSequence.Kill();
	BlinkRectTransform->Find<Rectangle>()->SetPosition(_blinkPosition);
	_loopSequence = TweenUtility::StartMove(*BlinkRectTransform, LoopConfig);
}

void DistrictProgressionRewardViewAnimation::WhenDisabled()
{
	_startSequence.Kill();
	_loopSequence.Kill();
}

} // namespace rooftop
