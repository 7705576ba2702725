/*
 * Names the fields of the health bar's settings for the DESCRIBED declarations in their structs.
 * Each struct's fields are all listed here in the order they are declared, so a new field belongs
 * in both places.
 */
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE(ShowHealthBarAnimationConfiguration, AnimationDuration, Color, FillHealthPattern, PanelScale, ScalePattern,
	SeparatorScale, SeparatorScalePattern)
DESCRIBE(LowHealthAnimationConfiguration, IsActive, HealthCondition, BlinkDuration, ColorLoop)
DESCRIBE(LowHealthAlpha, Health, Alpha)
DESCRIBE(HealthBarConfiguration, HealthPattern, PlayInitializeAnimation, InitializeAnimation, DefaultAlpha, LowHealthAlpha,
	TakeHitAlpha, ImpactMainDuration, ImpactDelay, ImpactShowDuration, SeparatorScale, SeparatorScalePattern, HealthColor,
	HealthImpactColor, LowHealthAnimation, DistanceToHide)

} // namespace rooftop
