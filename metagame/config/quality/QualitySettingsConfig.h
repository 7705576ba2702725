#pragma once

#include "base/ids/SceneId.h"
#include "metagame/core/Framerate.h"
#include "metagame/core/QualityDetectionType.h"
#include "metagame/core/QualityLevel.h"

namespace rooftop {

struct DynamicObjectsConfig;
struct PerformanceSettingsConfig;

// A scene with less in it, for devices that can't bear the main one.
struct SceneFallbackConfig
{
	SceneId MainSceneId;
	SceneId FallbackSceneId;

	DESCRIBED(SceneFallbackConfig)
};

struct QualitySettingsConfig
{
	rooftop::QualityDetectionType QualityDetectionType = rooftop::QualityDetectionType::PerformanceScore;
	bool IsQualityLevelControlEnabled = false;        // else it is medium until the player chooses
	List<int> PerformanceScoreThresholds = {30, 100}; // from low to medium, from medium to high
	List<int> PerformanceRAMThresholds = {3072, 5120}; // the same in megabytes
	List<Owned<PerformanceSettingsConfig>> PerformanceSettingsSet; // one for each level
	bool IsForceLowQualityForRAMThresholdEnabled = false;
	int ForceLowQualityForRAMThreshold = 0;           // megabytes
	bool IsLowQualitySceneFallbackEnabled = false;
	List<Owned<SceneFallbackConfig>> SceneFallbackConfigSet;
	Framerate DefaultUIFramerate{};
	Framerate DefaultBattleFramerate{};
	float DefaultFixedTimestep = 0;                   // seconds of one physics step
	int DefaultTextureQuality = 0;                    // how often textures are halved
	bool UseDefaultDynamicObjectsConfig = false;      // the next two hold for every level
	float DefaultActivateCellDistance = 0;
	Owned<DynamicObjectsConfig> DefaultDynamicObjectConfig;

	PerformanceSettingsConfig& GetPerformanceSettingsConfig(QualityLevel qualityLevel) const;

	DESCRIBED(QualitySettingsConfig)
};

} // namespace rooftop
