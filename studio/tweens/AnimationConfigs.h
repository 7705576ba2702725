/*
 * Plain records of settings, one for each kind of animation, which the functions that build the
 * sequences take by const reference. Delays differ in meaning from one to the next: some come
 * before the animation, others at the end of each loop.
 */
#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector3.h"
#include "engine/tween/Ease.h"

namespace rooftop {

// The looping animations that windows share, as their views author them. Times are seconds, fade values go
// from 0 to 1. A loop of -1 is endless. `TweenUtility` plays them.

struct MoveAnimationConfig
{
	// Read by the prepared move alone, which adds it to the object's current place.
	Vector3 StartOffset;
	float StartDelay = 0;
	float DurationToEndPosition = 0;
	float DurationToStartPosition = 0;
	Vector3 EndPosition; // relative to the start
	// Waited after the way back, as the last part of a loop.
	float EndDelay = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(MoveAnimationConfig)
};

struct FadeAnimationConfig
{
	float FadeDelay = 0;
	// Counts for each direction, so a loop lasts twice this plus the middle and end delays.
	float FadeDuration = 0;
	float StartFadeValue = 0;
	float MiddleDelay = 0;
	float EndFadeValue = 0;
	float EndDelay = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(FadeAnimationConfig)
};

struct ScaleAnimationConfig
{
	// Waited at the end of each loop; the first scaling begins at once.
	float Delay = 0;
	Vector3 Scale;
	float Duration = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(ScaleAnimationConfig)
};

struct ScaleAndFadeAnimationConfig
{
	float StartDelay = 0;
	float EndDelay = 0;
	float ScaleDuration = 0;
	Vector3 StartScale;
	Vector3 EndScale;
	// Counted from the start of the scaling, beside which the fade runs.
	float FadeDelay = 0;
	float FadeDuration = 0;
	float StartFadeValue = 0;
	float EndFadeValue = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(ScaleAndFadeAnimationConfig)
};

struct ScaleAndChangeColorAnimationConfig
{
	// Waited before the sequence, not as a part of it.
	float Delay = 0;
	Vector3 StartScale;
	Vector3 EndScale;
	Color StartColor;
	Color EndColor;
	float Duration = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(ScaleAndChangeColorAnimationConfig)
};

struct ChangeColorAnimationConfig
{
	// Waited at the end of the loop, after the way back to the start colour.
	float Delay = 0;
	Color StartColor;
	Color EndColor;
	float Duration = 0;
	rooftop::Ease Ease = Ease::Default;
	int Loop = -1;

	DESCRIBED(ChangeColorAnimationConfig)
};

} // namespace rooftop
