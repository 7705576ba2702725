#pragma once

#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"

namespace rooftop {

class CanvasGroup;
class Graphic;
class SceneObject;

// Starts the animations that windows share. They go on while the game is paused; the caller keeps the answer
// and kills it when the view is disabled.
class TweenUtility
{
public:
	static Tween FadeTo(CanvasGroup& group, float opacity, float seconds);
	static Tween FadeTo(Graphic& image, float alpha, float seconds);

	// Moves the object there and back.
	static Sequence StartMove(SceneObject& transform, const MoveAnimationConfig& config);

	// Begins at an offset on the way, and plays the rest of the move once.
	static Sequence StartPrepareMove(SceneObject& transform, const MoveAnimationConfig& config);

	// Fades to the end value and back.
	static Sequence StartFade(CanvasGroup& canvasGroup, const FadeAnimationConfig& config);
	static Sequence StartFade(Graphic& image, const FadeAnimationConfig& config);

	// Scales the object to the authored scale and back to the base scale.
	static Sequence StartLoopScaling(SceneObject& transform, const ScaleAnimationConfig& config,
		const Vector3& baseScale);

	// Grows and fades, then begins anew at once.
	static Sequence StartLoopScalingAndFading(SceneObject& transform, Graphic& image,
		const ScaleAndFadeAnimationConfig& config);

	// Changes scale and colour to their end values and back.
	static Sequence StartScalingAndChangeColor(SceneObject& transform, Graphic& image,
		const ScaleAndChangeColorAnimationConfig& config);
	static Sequence StartColorChanging(Graphic& image, const ChangeColorAnimationConfig& config);

	// Plays the tweens one after another.
	static Sequence Create(std::initializer_list<Tween> tweens);
};

} // namespace rooftop
