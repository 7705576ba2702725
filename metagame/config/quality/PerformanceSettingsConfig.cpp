/*
 * Names the fields of the settings for one quality level, including the dynamic objects that the
 * level owns.
 */
#include "metagame/config/quality/PerformanceSettingsConfig.h"

#include "metagame/config/world/DynamicObjectsConfig.h"

namespace rooftop {

DESCRIBE(PerformanceSettingsConfig, QualityLevel, UnitsOutline, EngineQualityLevel, ActiveShaders,
	ResolutionScale, LodBias, TargetSFR, SFRThreshold, SFRLowerLimit, TextureQuality, ActivateCellDistance,
	DynamicObjectsConfig, UnitsOutlineDistance, TargetDPI)

} // namespace rooftop
