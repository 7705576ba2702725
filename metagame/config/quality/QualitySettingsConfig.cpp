/*
 * Names the fields of the quality settings and finds the record of a quality level among them.
 */
#include "metagame/config/quality/QualitySettingsConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/quality/PerformanceSettingsConfig.h"
#include "metagame/config/world/DynamicObjectsConfig.h"

namespace rooftop {

DESCRIBE(SceneFallbackConfig, MainSceneId, FallbackSceneId)
DESCRIBE(QualitySettingsConfig, QualityDetectionType, IsQualityLevelControlEnabled,
	PerformanceScoreThresholds, PerformanceRAMThresholds, PerformanceSettingsSet,
	IsForceLowQualityForRAMThresholdEnabled, ForceLowQualityForRAMThreshold, IsLowQualitySceneFallbackEnabled,
	SceneFallbackConfigSet, DefaultUIFramerate, DefaultBattleFramerate, DefaultFixedTimestep,
	DefaultTextureQuality, UseDefaultDynamicObjectsConfig, DefaultActivateCellDistance,
	DefaultDynamicObjectConfig)

PerformanceSettingsConfig& QualitySettingsConfig::GetPerformanceSettingsConfig(QualityLevel qualityLevel) const
{
	// Being const does not protect the record: the caller gets a reference it can write through,
	// and a write changes the config itself. QualitySettingsConfiguration takes it as const and
	// copies the values out.
	return Found(FindSingle(PerformanceSettingsSet, &PerformanceSettingsConfig::QualityLevel, qualityLevel),
		"Can't find {0} with quality level {1}", "PerformanceSettingsConfig", qualityLevel);
}

} // namespace rooftop
