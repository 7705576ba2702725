#pragma once

#include "base/maths/Vector2.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class CanvasGroup;

// The shine of a reward that can be collected: once when its window opens, then again and again.
class DistrictProgressionRewardViewAnimation : public ViewPart
{
public:
	Ref<SceneObject> BlinkRectTransform;
	Ref<CanvasGroup> BlinkBgCanvasGroup; // lights up with the first shine
	FadeAnimationConfig FadeConfig;
	MoveAnimationConfig StartConfig;
	MoveAnimationConfig LoopConfig;

	void PlayStartAnimation();
	void PlayLoopAnimation();

	void WhenCreated() override;
	void WhenDisabled() override;

	DESCRIBED(DistrictProgressionRewardViewAnimation)

private:
	Vector2 _blinkPosition;
	Sequence _startSequence;
	Sequence _loopSequence;
};

} // namespace rooftop
