/*
 * Describes each animation config by the full list of its fields, in the order in which the struct
 * declares them.
 */
#include "studio/tweens/AnimationConfigs.h"

namespace rooftop {

// The names come from these lists and not from the structs, so a new field has to be added here to
// be described.
DESCRIBE(MoveAnimationConfig, StartOffset, StartDelay, DurationToEndPosition, DurationToStartPosition,
	EndPosition, EndDelay, Ease, Loop)
DESCRIBE(FadeAnimationConfig, FadeDelay, FadeDuration, StartFadeValue, MiddleDelay, EndFadeValue, EndDelay,
	Ease, Loop)
DESCRIBE(ScaleAnimationConfig, Delay, Scale, Duration, Ease, Loop)
DESCRIBE(ScaleAndFadeAnimationConfig, StartDelay, EndDelay, ScaleDuration, StartScale, EndScale, FadeDelay,
	FadeDuration, StartFadeValue, EndFadeValue, Ease, Loop)
DESCRIBE(ScaleAndChangeColorAnimationConfig, Delay, StartScale, EndScale, StartColor, EndColor, Duration,
	Ease, Loop)
DESCRIBE(ChangeColorAnimationConfig, Delay, StartColor, EndColor, Duration, Ease, Loop)

} // namespace rooftop
