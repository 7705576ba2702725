/*
 * Numbers the stages without gaps from -3 to 9, so that they can be compared and stepped through
 * by one.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The steps by which quality rises while playing, in order.
enum class DynamicQualityStage
{
	InitializeExtraLow = -3,
	TextureQualityExtraLow = -2,
	ResolutionScaleExtraLow = -1,
	// Last stage of its level; 0 + 1 gives InitializeLow, as 4 + 1 gives InitializeMedium.
	NextLevelExtraLow = 0,
	InitializeLow = 1,
	LodBiasLow = 2,
	DynamicObjectLow = 3,
	NextLevelLow = 4,
	InitializeMedium = 5,
	LodBiasMedium = 6,
	DynamicObjectMedium = 7,
	NextLevelMedium = 8,
	// The last stage, with no next level to lead to.
	InitializeHigh = 9,
};
ENUM(DynamicQualityStage, InitializeExtraLow, TextureQualityExtraLow, ResolutionScaleExtraLow,
	NextLevelExtraLow, InitializeLow, LodBiasLow, DynamicObjectLow, NextLevelLow, InitializeMedium,
	LodBiasMedium, DynamicObjectMedium, NextLevelMedium, InitializeHigh)

} // namespace rooftop
