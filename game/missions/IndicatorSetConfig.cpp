/*
 * Describes the records that say how markers look, and finds the look of one kind by its type.
 */
#include "game/missions/IndicatorSetConfig.h"

#include "engine/animation/AnimationClip.h"
#include "engine/assets/ContentRule.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

DESCRIBE(IndicatorConfig, Type, Icon, HighlightIcon, Offset, RootOffset, MinIndicatorShowDistance, ShowArrow,
	HighlighAnimation, PlayHighlightAnimation, PlayAppearAnimation, PlayIconAnimation, IconColor, HighlightColor,
	ArrowColor, DistancePosition, ShowDistanceOffScreen, ShowIconOffScreen, MinDistanceShowDistance)
DESCRIBE(IndicatorSetConfig, IndicatorSettingsList, TempFilterRadius,
	IndicatorsVisibilityCalculationIntervalInSeconds, IndicatorsHeroSenseHighlightDurationInSeconds)

RULE(IndicatorConfig, Type, DefinesOnly("marker for"))

const IndicatorConfig& IndicatorSetConfig::Get(IndicatorType type) const
{
	// Searches the list for an entry of this type. If none has it, the error names the type, so a
	// caller gets an authored entry and never a default one.
	return Found(FindSingle(IndicatorSettingsList, &IndicatorConfig::Type, type), "Can't find {0} for {1}",
		"IndicatorConfig", type);
}

} // namespace rooftop
