#pragma once

#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class CanvasGroup;

// A button that asks for attention: its icon lights up, then it glows, sparkles and shakes again and again.
class ProgressionButtonAnimation : public ViewPart
{
public:
	Ref<SceneObject> SparkleTransform;
	MoveAnimationConfig SparkleConfig;
	Ref<SceneObject> IconGlowTransform;
	Ref<CanvasGroup> IconGlowCanvasGroup;
	FadeAnimationConfig GlowFadeConfig;
	Ref<CanvasGroup> IconWhiteCanvasGroup; // the icon at rest
	Ref<SceneObject> IconColorTransform;   // the one that lies over it
	Ref<CanvasGroup> IconColorCanvasGroup;
	Ease AnimationEase = Ease::Default;

	// If it is asked to begin while it runs, it stops.
	void SetPunchAnimation(bool isPlayed);

	void WhenCreated() override;

	DESCRIBED(ProgressionButtonAnimation)

private:
	void StartFirstAnimation();
	void StartLoopAnimation();
	void Reset();

	Vector2 _startSparklePosition;
	bool _isPlaying = false;
	Sequence _firstAnimation;
	Sequence _loopAnimations[4];
};

} // namespace rooftop
